using System.Globalization;

namespace Nimbara.Engine;

/// <summary>A text with its glyphs chosen and measured, independently of width, place and colour.</summary>
internal sealed class ShapedText
{
    public ShapedText(RichText text)
    {
        Plain = text.Plain;
        Spans = text.Spans;
        Links = text.Links;
        IsLiteral = text.IsLiteral;
        Advances = new float[Plain.Length];
        foreach (var span in Spans)
            AddRuns(span);
        foreach (var run in Runs)
        {
            foreach (var glyph in run.Glyphs)
                Advances[glyph.Character] += run.Advance(glyph);
        }
    }

    public string Plain { get; }

    public IReadOnlyList<TextSpan> Spans { get; }

    public IReadOnlyList<LinkSpan> Links { get; }

    /// <inheritdoc cref="Label.Literal"/>
    public bool IsLiteral { get; }

    public List<TextRun> Runs { get; } = [];

    /// <summary>The width of each character. If several are drawn as one glyph, the first one has the whole width.</summary>
    public float[] Advances { get; }

    /// <summary>The text without line breaks, except for its own.</summary>
    public TextBlock Unwrapped => field ??= new TextBlock(this, wraps: false);

    /// <summary>The format of a character; at the end of the text, that of the last one.</summary>
    public TextFormat FormatAt(int index) => Spans[SpanAt(index)].Format;

    /// <summary>The index of the span that holds a character; at the end of the text, that of the last one.</summary>
    public int SpanAt(int index)
    {
        // Long texts have a span for every few words.
        var (first, last) = (0, Spans.Count - 1);
        while (first < last)
        {
            var middle = (first + last) / 2;
            if (Spans[middle].End <= index)
                first = middle + 1;
            else
                last = middle;
        }

        return first;
    }

    /// <summary>Whether a line ends within a word.</summary>
    public bool IsCutAfter(TextLine line) => line.Next > 0 && line.Next < Plain.Length
        && Plain[line.Next - 1] != '\n' && !LineBreaks.IsAllowed(Plain, line.Next);

    private void AddRuns(TextSpan span)
    {
        var start = span.Start;
        Typeface? typeface = null;
        for (var at = span.Start; at < span.End;)
        {
            if (Plain[at] == '\n')
            {
                Add(span.Format, typeface, start, at);
                start = ++at;
                typeface = null;
                continue;
            }

            var length = LetterLength(at, span.End);
            var next = TypefaceAt(at, length, span, typeface);
            if (next != typeface)
            {
                Add(span.Format, typeface, start, at);
                (typeface, start) = (next, at);
            }

            at += length;
        }

        Add(span.Format, typeface, start, span.End);
    }

    private void Add(TextFormat format, Typeface? typeface, int start, int end)
    {
        if (typeface is not null && start < end)
            Runs.Add(new TextRun(start, end, format, typeface, typeface.Shape(Plain, start, end - start, format.Style.Tabular)));
    }

    private int LetterLength(int at, int end) =>
        StringInfo.GetNextTextElementLength(Plain.AsSpan(at, end - at));

    /// <summary>Spaces between words that read from right to left use the same typeface, which keeps the words in that order.</summary>
    private Typeface TypefaceAt(int at, int length, TextSpan span, Typeface? before)
    {
        var isBetween = Plain[at] == ' ' && at > span.Start && at + 1 < span.End && ReadsLeft(Plain[at - 1]) && ReadsLeft(Plain[at + 1]);
        return isBetween && before is not null ? before : Typefaces.For(Plain.AsSpan(at, length), span.Format.Weight, span.Format.Style.Handwritten);
    }

    /// <summary>Hebrew, Arabic and their neighbours.</summary>
    private static bool ReadsLeft(char letter) => letter is >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFEFC';
}
