namespace Trelvane.Core.MDText;

/// <summary>What of the dialect is understood, and what it looks like.</summary>
public sealed class MarkdownRenderingSettings
{
    public static MarkdownRenderingSettings Default => new();

    public bool RenderBold { get; set; } = true;

    public bool RenderItalics { get; set; } = true;

    public bool RenderUnorderedLists { get; set; } = true;

    public bool RenderOrderedLists { get; set; } = true;

    public string UnorderedListBullet { get; set; } = "*";

    /// <summary>Follows the number of an item.</summary>
    public string OrdereredListNumberSuffix { get; set; } = ".";

    /// <summary>The space above and below a list, in text sizes.</summary>
    public float VerticalOffset { get; set; } = 0.38f;

    /// <summary>Where bullets end, from the left.</summary>
    public float BulletOffsetPixels { get; set; } = 100;

    /// <summary>Between a bullet and its text.</summary>
    public float ContentSeperationPixels { get; set; } = 20;

    /// <summary>Headers that begin with hash signs.</summary>
    public bool RenderHashSignHeaders { get; set; } = true;

    /// <summary>Headers with a line of = or - below them.</summary>
    public bool RenderLineHeaders { get; set; } = true;

    /// <summary>Headers, the largest first.</summary>
    public HeaderData[] Levels { get; set; } =
    [
        new(2, bold: true, underline: true, verticalSpacing: 0.7f),
        new(1.7f, bold: true, underline: true, verticalSpacing: 0.3f),
        new(1.5f, bold: true, underline: false, verticalSpacing: 0),
        new(1.3f, bold: true, underline: false, verticalSpacing: 0),
    ];

    /// <summary>Links with a text of their own.</summary>
    public bool RenderLinks { get; set; } = true;

    /// <summary>Addresses that stand in the text.</summary>
    public bool RenderAutoLinks { get; set; } = true;

    public Color LinkColor { get; set; } = Color.Hex("1D7CEB");
}
