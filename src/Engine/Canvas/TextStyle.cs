namespace Nimbara.Engine;

public enum Weight
{
    Regular = 400,
    Medium = 500,
    SemiBold = 600,
    Bold = 700,
}

/// <summary>How text is set, in units of the canvas.</summary>
/// <param name="Line">From one baseline to the next; 0 for 1.25 times the size.</param>
/// <param name="Spacing">Added between letters.</param>
/// <param name="Tabular">All digits have the same width, so that changing numbers do not jitter.</param>
/// <param name="Handwritten">In a handwriting font, which has only one weight.</param>
public sealed record TextStyle(
    Weight Weight, float Size, float Line = 0, float Spacing = 0, bool Tabular = false, bool Italic = false, bool Handwritten = false);
