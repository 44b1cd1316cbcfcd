namespace Trelvane.Core.MDText;

/// <summary>The look of headers of one level.</summary>
public sealed class HeaderData(float size, bool bold, bool underline, float verticalSpacing)
{
    public HeaderData() : this(1, bold: false, underline: false, verticalSpacing: 0) { }

    /// <summary>Relative to the text size.</summary>
    public float Size { get; set; } = size;

    public bool Bold { get; set; } = bold;

    public bool Underline { get; set; } = underline;

    public HeaderCase Case { get; set; }

    /// <summary>How far the header is raised, relative to the text size.</summary>
    public float VerticalSpacing { get; set; } = verticalSpacing;
}

public enum HeaderCase
{
    None,
    Uppercase,
    Smallcaps,
    Lowercase,
}
