namespace Trelvane.Core.MDText;

/// <summary>Which parts of the dialect are supported, and how they look.</summary>
public sealed class MarkdownRenderingSettings
{
    public static MarkdownRenderingSettings Default => new();

    public bool RenderBold { get; set; } = true;

    public bool RenderItalics { get; set; } = true;

    public bool RenderUnorderedLists { get; set; } = true;

    public bool RenderOrderedLists { get; set; } = true;

    public string UnorderedListBullet { get; set; } = "*";

    /// <summary>The text after the number of an item.</summary>
    public string OrdereredListNumberSuffix { get; set; } = ".";

    /// <summary>The space above and below a list, relative to the text size.</summary>
    public float VerticalOffset { get; set; } = 0.38f;

    /// <summary>The right edge of bullets.</summary>
    public float BulletOffsetPixels { get; set; } = 100;

    /// <summary>The space between a bullet and its text.</summary>
    public float ContentSeperationPixels { get; set; } = 20;

    /// <summary>Headers with leading hash signs.</summary>
    public bool RenderHashSignHeaders { get; set; } = true;

    /// <summary>Headers with a line of = or - below them.</summary>
    public bool RenderLineHeaders { get; set; } = true;

    /// <summary>The levels of headers, from the largest to the smallest.</summary>
    public HeaderData[] Levels { get; set; } =
    [
        new(2, bold: true, underline: true, verticalSpacing: 0.7f),
        new(1.7f, bold: true, underline: true, verticalSpacing: 0.3f),
        new(1.5f, bold: true, underline: false, verticalSpacing: 0),
        new(1.3f, bold: true, underline: false, verticalSpacing: 0),
    ];

    /// <summary>Links in the form <c>[text](target)</c>.</summary>
    public bool RenderLinks { get; set; } = true;

    /// <summary>Plain addresses in the text.</summary>
    public bool RenderAutoLinks { get; set; } = true;

    public Color LinkColor { get; set; } = Color.Hex("1D7CEB");
}
