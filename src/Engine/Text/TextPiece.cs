using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>The part of a run that is on one line. Draws its letters.</summary>
/// <param name="Left">From the left end of the text.</param>
internal sealed record TextPiece(TextRun Run, int Line, int Start, int End, float Left)
{
    private SKTextBlob? letters;

    /// <summary>The caret in front of a character, which is on its right side in right-to-left text.</summary>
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

    /// <summary>The letters of a range, positioned from the left end of the piece. Null if none of them is visible.</summary>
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
