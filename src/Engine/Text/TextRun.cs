namespace Nimbara.Engine;

/// <summary>A part of a paragraph with the same format and typeface.</summary>
internal sealed record TextRun(int Start, int End, TextFormat Format, Typeface Typeface, Glyph[] Glyphs)
{
    /// <summary>Whether it reads from right to left.</summary>
    public bool IsReversed { get; } = Glyphs.Length > 1 && Glyphs[0].Character > Glyphs[^1].Character;

    public float Advance(Glyph glyph) => glyph.Advance * Format.Size + (glyph.Advance > 0 ? Format.Style.Spacing : 0);
}
