using System.Text;

namespace Nimbara.Engine;

/// <summary>Parses the tags in a text. Unknown tags, and those without a partner, remain as text.</summary>
internal sealed class RichTextParser
{
    private const float SmallCapital = 0.8f;

    private readonly string source;
    private readonly TextFormat plainFormat;
    private readonly StringBuilder plain = new();
    private readonly List<TextSpan> spans = [];
    private readonly List<LinkSpan> links = [];
    private readonly List<Tag> open = [];
    private TextFormat format;

    /// <summary>The height from a line-height tag without content. It applies to the line that ends here.</summary>
    private Length? heightOfEmptyLine;

    private RichTextParser(string source, TextStyle style)
    {
        this.source = source;
        format = plainFormat = new TextFormat(style);
    }

    public static RichText Parse(string source, TextStyle style, bool literal)
    {
        // Fonts have no glyph for a tab.
        source = source.ReplaceLineEndings("\n").Replace("\t", "    ");
        if (literal || !source.Contains('<'))
            return new RichText(source, [new TextSpan(0, source.Length, new TextFormat(style))], [], literal);
        return new RichTextParser(source, style).Parse();
    }

    private RichText Parse()
    {
        var at = 0;
        foreach (var tag in FindTags())
        {
            Append(source.AsSpan(at, tag.Start - at));
            at = tag.End;
            if (tag.Kind == TagKind.Break)
                Append("\n");
            else if (tag.Closes)
                Close(tag.Kind);
            else
                Open(tag);
        }

        Append(source.AsSpan(at));
        if (spans.Count == 0)
            spans.Add(new TextSpan(0, 0, plainFormat));
        return new RichText(plain.ToString(), spans, links);
    }

    /// <summary>The valid tags, in order. Pairs need not be nested.</summary>
    private List<Tag> FindTags()
    {
        var found = new List<(Tag Tag, bool Counts)>();
        for (var at = source.IndexOf('<'); at >= 0; at = at < source.Length ? source.IndexOf('<', at) : -1)
        {
            if (!TagReader.TryRead(source, at, out var tag))
            {
                at++;
                continue;
            }

            at = tag.End;
            var partner = tag.Closes ? found.FindLastIndex(other => !other.Counts && !other.Tag.Closes && other.Tag.Kind == tag.Kind) : -1;
            if (partner >= 0)
                found[partner] = found[partner] with { Counts = true };
            found.Add((tag, tag.Kind == TagKind.Break || partner >= 0));
        }

        return [.. found.Where(static entry => entry.Counts).Select(static entry => entry.Tag)];
    }

    private void Open(Tag tag)
    {
        open.Add(tag with { Start = plain.Length });
        format = format.With(tag);
    }

    private void Close(TagKind kind)
    {
        var index = open.FindLastIndex(tag => tag.Kind == kind);
        if (kind == TagKind.LineHeight && open[index].Start == plain.Length)
            heightOfEmptyLine = open[index].Length;
        if (kind == TagKind.Link)
            links.Add(new LinkSpan(open[index].Start, plain.Length, open[index].Id));
        open.RemoveAt(index);
        format = open.Aggregate(plainFormat, static (format, tag) => format.With(tag));
    }

    private void Append(ReadOnlySpan<char> text)
    {
        if (heightOfEmptyLine is { } height && text is ['\n', ..])
        {
            AppendAll("\n", null, format with { LineHeight = height });
            text = text[1..];
        }

        heightOfEmptyLine = null;
        switch (format.Casing)
        {
            case TagKind.Uppercase:
                AppendAll(text, char.ToUpperInvariant, format);
                break;
            case TagKind.Lowercase:
                AppendAll(text, char.ToLowerInvariant, format);
                break;
            case TagKind.Smallcaps:
                while (!text.IsEmpty)
                {
                    var isSmall = char.IsLower(text[0]);
                    var length = 1;
                    while (length < text.Length && char.IsLower(text[length]) == isSmall)
                        length++;
                    AppendAll(text[..length], char.ToUpperInvariant, isSmall ? format with { Size = format.Size * SmallCapital } : format);
                    text = text[length..];
                }

                break;
            default:
                AppendAll(text, null, format);
                break;
        }
    }

    private void AppendAll(ReadOnlySpan<char> text, Func<char, char>? change, TextFormat look)
    {
        if (text.IsEmpty)
            return;
        var start = plain.Length;
        plain.Append(text);
        for (var i = start; change is not null && i < plain.Length; i++)
            plain[i] = change(plain[i]);

        if (spans is [.., var last] && last.Format == look)
            spans[^1] = last with { End = plain.Length };
        else
            spans.Add(new TextSpan(start, plain.Length, look));
    }
}
