using System.Text;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>Inter in its weights, a handwriting, emoji, and for the letters that they lack what the system has. Each is loaded when first needed.</summary>
internal static class Typefaces
{
    /// <summary>The height of capitals in parts of the text size, by which lines are centred.</summary>
    public const float CapitalHeight = 0.727f;

    /// <summary>Follows a sign that shall be drawn as a coloured picture.</summary>
    private const char PictureMark = '\uFE0F';

    /// <summary>The "language" of fonts with coloured pictures.</summary>
    private static readonly string[] Pictures = ["und-Zsye"];

    private static readonly Lazy<Dictionary<string, (nint Start, int Length)>> Files = new(FontPackage.Read);
    private static readonly Dictionary<Weight, Typeface> Own = [];
    private static readonly Lazy<Typeface> Hand = new(static () => ReadFont("Caveat"));
    private static readonly Lazy<Typeface> Emoji = new(static () => ReadFont("Twemoji"));
    private static readonly Dictionary<(Rune, Weight), Typeface> Stand = [];
    private static readonly Dictionary<(string Family, int Weight), Typeface> System = [];

    public static Typeface Of(Weight weight)
    {
        if (!Own.TryGetValue(weight, out var typeface))
        {
            var (start, length) = Files.Value[$"Inter-{weight}.ttf"];
            Own.Add(weight, typeface = new Typeface(start, length));
        }

        return typeface;
    }

    /// <summary>The typeface for one letter as the reader sees it, with its accents and joiners.</summary>
    public static Typeface For(ReadOnlySpan<char> letter, Weight weight, bool handwritten = false)
    {
        Rune.DecodeFromUtf16(letter, out var rune, out _);
        if (handwritten && Hand.Value.Has(rune))
            return Hand.Value;
        var own = Of(weight);
        if (letter[0] < 0x80 && letter.Length == 1)
            return own;
        var asPicture = letter.Contains(PictureMark);
        if (own.Has(rune) && !asPicture)
            return own;
        if (Emoji.Value.Has(rune))
            return Emoji.Value;
        if (!Stand.TryGetValue((rune, weight), out var typeface))
            Stand.Add((rune, weight), typeface = FromSystem(rune, weight, asPicture) ?? own);
        return typeface;
    }

    private static unsafe Typeface ReadFont(string name)
    {
        var file = (UnmanagedMemoryStream)typeof(Typefaces).Assembly.GetManifestResourceStream(name)!;
        return new Typeface((nint)file.PositionPointer, (int)file.Length);
    }

    private static Typeface? FromSystem(Rune letter, Weight weight, bool asPicture)
    {
        var style = new SKFontStyle((int)weight, (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
        if (SKFontManager.Default.MatchCharacter(null, style, asPicture ? Pictures : null, letter.Value) is not { } match)
            return null;
        var key = (match.FamilyName, match.FontWeight);
        if (!System.TryGetValue(key, out var typeface))
            System.Add(key, typeface = new Typeface(match));
        return typeface;
    }
}
