namespace Trelvane.Core.MDText.Processor;

/// <summary>Converts emphasis, which has the same mark on both sides.</summary>
/// <param name="mark">The mark in the source.</param>
/// <param name="tag">The tag that replaces it.</param>
/// <param name="ignoreContents">Text that consists only of this character is not emphasis.</param>
internal abstract class MarkdownTag(string mark, string tag, char? ignoreContents = null) : SimpleMarkdownLineProcessor
{
    protected override IEnumerable<Replacement> ProcessLine(MarkdownLine line, MarkdownRenderingSettings settings)
    {
        var text = line.Builder;
        for (var at = 0; at < text.Length - mark.Length; at++)
        {
            at = line.UnescapedIndexOf(mark, at);
            var close = at < 0 ? -1 : line.UnescapedIndexOf(mark, at + mark.Length);
            if (close < 0)
                yield break;
            var content = text.ToString(at + mark.Length, close - at - mark.Length);
            if (!CanBeEmphasised(content))
                continue;

            yield return new(at, close + mark.Length, $"<{tag}>{content}</{tag}>");
            at = close + mark.Length - 1;
        }
    }

    private bool CanBeEmphasised(string content) =>
        content.Length > 0 && content[0] != mark[0]
        && !content[0].IsWhitespace() && !content[^1].IsWhitespace()
        && content[..^1].Any(character => character != ignoreContents && character != MarkdownLine.ESCAPE_CHAR);
}

internal sealed class Bold() : MarkdownTag("**", "b", ignoreContents: '*')
{
    protected override bool AllowedToProcess(MarkdownRenderingSettings settings) => settings.RenderBold;
}

internal sealed class Italics() : MarkdownTag("*", "i")
{
    protected override bool AllowedToProcess(MarkdownRenderingSettings settings) => settings.RenderItalics;
}
