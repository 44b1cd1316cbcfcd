namespace Trelvane.Core.MDText;

/// <summary>Shows a markdown source in its object's label.</summary>
public sealed class MarkdownAdapter : Component
{
    public string Source { get; set; } = "";

    public MarkdownRenderingSettings RenderSettings { get; init; } = MarkdownRenderingSettings.Default;

    public Label TextComponent =>
        field ??= Owner.Get<Label>() ?? throw new InvalidOperationException($"{Owner} has no label to render into.");

    public void RenderText() => Markdown.RenderToText(Source, TextComponent, RenderSettings);
}
