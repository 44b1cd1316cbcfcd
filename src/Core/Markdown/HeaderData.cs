namespace Trelvane.Core.MDText;

/// <summary>What headers of one level look like.</summary>
public sealed class HeaderData(float size, bool bold, bool underline, float verticalSpacing)
{
    public HeaderData() : this(1, bold: false, underline: false, verticalSpacing: 0) { }

    /// <summary>In text sizes.</summary>
    public float Size { get; set; } = size;

    public bool Bold { get; set; } = bold;

    public bool Underline { get; set; } = underline;

    public HeaderCase Case { get; set; }

    /// <summary>How far the header is raised, in text sizes.</summary>
    public float VerticalSpacing { get; set; } = verticalSpacing;
}

public enum HeaderCase
{
    None,
    Uppercase,
    Smallcaps,
    Lowercase,
}
