using System.Globalization;

namespace Trelvane.Core.MDText.Processor;

/// <summary>Headers: <c># Text</c>, or a text with a line of = or - below it. Removes empty lines after them.</summary>
internal sealed class Header : MarkdownLineProcessorBase
{
    protected override bool AllowedToProcess(MarkdownRenderingSettings settings) =>
        settings.RenderHashSignHeaders || settings.RenderLineHeaders;

    protected override void ProcessInternal(List<MarkdownLine> lines, MarkdownRenderingSettings settings)
    {
        var followsHeader = false;
        for (var i = 0; i < lines.Count; i++)
        {
            var line = lines[i];
            if (line.DeleteLineAfterProcessing)
                continue;
            if (line.Builder.IsEmpty())
            {
                line.DeleteLineAfterProcessing = followsHeader;
                continue;
            }

            followsHeader = false;
            if (settings.RenderHashSignHeaders && HashLevel(line) is > 0 and var level && level <= settings.Levels.Length)
            {
                line.Builder.TrimStart('#');
                Format(line, settings.Levels[level - 1]);
                followsHeader = true;
            }
            else if (settings.RenderLineHeaders && i > 0 && !lines[i - 1].DeleteLineAfterProcessing
                && LineLevel(line) is > 0 and var lineLevel && lineLevel <= settings.Levels.Length)
            {
                Format(lines[i - 1], settings.Levels[lineLevel - 1]);
                line.DeleteLineAfterProcessing = true;
                followsHeader = true;
            }
        }
    }

    /// <summary>The number of hash signs before a space, or 0.</summary>
    private static int HashLevel(MarkdownLine line)
    {
        var count = 0;
        while (count < line.Builder.Length && line.Builder[count] == '#')
            count++;
        return count < line.Builder.Length && line.Builder[count] == ' ' ? count : 0;
    }

    private static int LineLevel(MarkdownLine line) => line.Builder.IsExclusively('=') ? 1 : line.Builder.IsExclusively('-') ? 2 : 0;

    private static void Format(MarkdownLine line, HeaderData header)
    {
        line.Builder.TrimStart(' ');
        Wrap(line, "size", string.Create(CultureInfo.InvariantCulture, $"={header.Size}em"));
        if (header.Bold)
            Wrap(line, "b");
        if (header.Underline)
            Wrap(line, "u");
        if (header.Case != HeaderCase.None)
            Wrap(line, header.Case.ToString().ToLowerInvariant());
        if (MathF.Abs(header.VerticalSpacing) >= 0.01f)
            Wrap(line, "voffset", string.Create(CultureInfo.InvariantCulture, $"={header.VerticalSpacing}em"));
    }

    private static void Wrap(MarkdownLine line, string tag, string value = "") =>
        line.Builder.Prepend($"<{tag}{value}>").Append($"</{tag}>");
}
