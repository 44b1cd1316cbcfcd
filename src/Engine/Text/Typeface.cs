using System.Text;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Nimbara.Engine;

/// <summary>One font file.</summary>
internal sealed class Typeface
{
    /// <summary>Shown for letters that no font has.</summary>
    private const char Missing = '\u25A1';

    private static readonly Buffer Buffer = new();
    private static readonly Feature[] NoFeatures = [];
    private static readonly Feature[] TabularDigits = [new(HarfBuzzSharp.Tag.Parse("tnum"))];

    private readonly Font shaper;
    private readonly SKFont font;
    private readonly float unit;

    public Typeface(nint file, int length)
        : this(SKTypeface.FromData(SKData.Create(file, length)), new Blob(file, length, MemoryMode.ReadOnly), 0) { }

    public Typeface(SKTypeface system)
        : this(system, system.OpenStream(out var index).ToHarfBuzzBlob(), index) { }

    private Typeface(SKTypeface skia, Blob file, int index)
    {
        using var face = new Face(file, index) { UnitsPerEm = skia.UnitsPerEm };
        shaper = new Font(face);
        shaper.SetScale(skia.UnitsPerEm, skia.UnitsPerEm);
        shaper.SetFunctionsOpenType();
        unit = 1f / skia.UnitsPerEm;
        // Without hinting and with subpixel positions, text keeps its spacing at every window size.
        font = new SKFont(skia) { Subpixel = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };
    }

    public bool Has(Rune letter) => shaper.TryGetNominalGlyph(letter.Value, out _);

    /// <summary>Shapes a part of a text. The glyphs are in drawing order, from left to right.</summary>
    public Glyph[] Shape(string text, int start, int length, bool tabular)
    {
        Buffer.ClearContents();
        Buffer.AddUtf16(text, start, length);
        Buffer.GuessSegmentProperties();
        shaper.Shape(Buffer, tabular ? TabularDigits : NoFeatures);

        var infos = Buffer.GetGlyphInfoSpan();
        var positions = Buffer.GetGlyphPositionSpan();
        var glyphs = new Glyph[infos.Length];
        for (var i = 0; i < glyphs.Length; i++)
        {
            var position = positions[i];
            if (infos[i].Codepoint == 0 && shaper.TryGetNominalGlyph(Missing, out var missing))
            {
                glyphs[i] = new Glyph((ushort)missing, (int)infos[i].Cluster, shaper.GetHorizontalGlyphAdvance(missing) * unit, 0, 0);
                continue;
            }

            glyphs[i] = new Glyph((ushort)infos[i].Codepoint, (int)infos[i].Cluster,
                position.XAdvance * unit, position.XOffset * unit, position.YOffset * unit);
        }

        return glyphs;
    }

    /// <summary>The font is shared: the next call changes it.</summary>
    public SKFont At(float size, bool italic)
    {
        font.Size = size;
        font.SkewX = italic ? -0.18f : 0;
        return font;
    }
}
