using System.Text;

namespace Trelvane.Core.MDText;

/// <summary>Turns texts from outside the game into the tags that a <see cref="Label"/> understands, line by line.</summary>
/// <remarks>A dialect of its own: emphasis takes two characters at least, and lists do not nest.</remarks>
public static class Markdown
{
    /// <summary>In this order, because each sees what the ones before it wrote: list items and headers may hold emphasis and links.</summary>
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
