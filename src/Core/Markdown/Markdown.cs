using System.Text;

namespace Trelvane.Core.MDText;

/// <summary>Converts markdown to the tags of a <see cref="Label"/>.</summary>
/// <remarks>The dialect is unusual: emphasis needs at least two characters, and lists cannot be nested.</remarks>
public static class Markdown
{
    /// <summary>The order matters, because each processor sees the results of the previous ones.</summary>
    private static readonly MarkdownLineProcessorBase[] processors =
    [
        new AutoLinks("http://"), new AutoLinks("https://"),
        new UnorderedList(), new OrderedList(),
        new Bold(), new Italics(),
        new Header(),
        new Processor.Links(),
    ];

    public static string MarkdownToRichText(string? source, MarkdownRenderingSettings settings)
    {
        var lines = SplitLines(source ?? "");
        foreach (var processor in processors)
            processor.Process(lines, settings);

        var text = new StringBuilder();
        foreach (var line in lines)
        {
            if (!line.DeleteLineAfterProcessing)
                text.Append(line.Finish()).Append('\n');
        }

        return text.ToString();
    }

    public static void RenderToText(string? source, Label text, MarkdownRenderingSettings settings)
    {
        text.Text = MarkdownToRichText(source, settings);
        text.Owner.Get<TextLinkHelper>()?.LinkDataUpdated();
    }

    private static List<MarkdownLine> SplitLines(string source)
    {
        var lines = new List<MarkdownLine>();
        using var reader = new StringReader(source);
        while (reader.ReadLine() is { } line)
            lines.Add(new MarkdownLine(line));
        return lines;
    }
}
