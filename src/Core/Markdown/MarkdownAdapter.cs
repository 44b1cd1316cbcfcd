namespace Trelvane.Core.MDText;

/// <summary>Shows a markdown source in its object's label.</summary>
public sealed class MarkdownAdapter : Component
{
    /// <summary>In characters, as many as a novel has. More would keep the game waiting.</summary>
    private const int LongestSource = 500_000;

    public string Source { get; set; } = "";

    public MarkdownRenderingSettings RenderSettings { get; init; } = MarkdownRenderingSettings.Default;

    public Label TextComponent =>
        field ??= Owner.Get<Label>() ?? throw new InvalidOperationException($"{Owner} has no label to render into.");

    public void RenderText() => Markdown.RenderToText(Source.Cut(LongestSource), TextComponent, RenderSettings);
}
