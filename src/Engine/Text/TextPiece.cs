using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>The part of a run that stands on one line, with the drawing of its letters.</summary>
/// <param name="Left">From the left end of the text.</param>
internal sealed record TextPiece(TextRun Run, int Line, int Start, int End, float Left)
{
    private SKTextBlob? letters;

    /// <summary>Where the caret stands before a character: at its right side where the text reads to the left.</summary>
    public float PlaceOf(int index)
    {
        var x = Left;
        foreach (var glyph in Run.Glyphs)
        {
            if (glyph.Character >= Start && glyph.Character < End && glyph.Character < index != Run.IsReversed)
                x += Run.Advance(glyph);
        }

        return x;
    }

    /// <summary>The letters from one character to another, placed from the left end of the piece. Null when nothing is seen.</summary>
    public SKTextBlob? Letters(int from, int to) =>
        from <= Start && to >= End ? letters ??= Build(Start, End) : Build(from, to);

    private SKTextBlob? Build(int from, int to)
    {
        var ids = new ushort[Run.Glyphs.Length];
        var places = new SKPoint[Run.Glyphs.Length];
        var (count, x, size) = (0, 0f, Run.Format.Size);
        foreach (var glyph in Run.Glyphs)
        {
            if (glyph.Character < Start || glyph.Character >= End)
                continue;
            if (glyph.Character >= from && glyph.Character < to)
            {
                ids[count] = glyph.Id;
                places[count++] = new SKPoint(x + glyph.OffsetX * size, -glyph.OffsetY * size);
            }

            x += Run.Advance(glyph);
        }

        if (count == 0)
            return null;
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun(ids.AsSpan(0, count), Run.Typeface.At(size, Run.Format.Italic), places.AsSpan(0, count));
        return builder.Build();
    }
}
