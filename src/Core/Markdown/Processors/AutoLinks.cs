using System.Text;

namespace Trelvane.Core.MDText.Processor;

/// <summary>Converts plain addresses to links.</summary>
/// <param name="linkStartString">The beginning of such addresses. Only the first one in a line is found regardless of case.</param>
internal sealed class AutoLinks(string linkStartString) : SimpleMarkdownLineProcessor
{
    protected override bool AllowedToProcess(MarkdownRenderingSettings settings) => settings.RenderAutoLinks;

    protected override IEnumerable<Replacement> ProcessLine(MarkdownLine line, MarkdownRenderingSettings settings)
    {
        var text = line.Builder;
        var ignoreCase = true;
        for (var at = 0; (at = text.IndexOf(linkStartString, at, ignoreCase)) >= 0;)
        {
            ignoreCase = true;
            var end = !IsAtStartOfWord(text, at) ? at : text.IndexOfWhitespace(at) is >= 0 and var space ? space : text.Length;
            if (end - at < linkStartString.Length + 2)
            {
                at += linkStartString.Length;
                continue;
            }

            var address = text.ToString(at, end - at);
            if (HasDomain(address))
            {
                yield return new(at, end, Links.Write(address, address, settings));
                ignoreCase = false;
            }

            at = end;
        }
    }

    private static bool IsAtStartOfWord(StringBuilder text, int at) => at == 0 || text[at - 1].IsWhitespaceOrNonbreakingSpace();

    /// <summary>Whether there is a dot with something after it.</summary>
    private bool HasDomain(string address) =>
        address.IndexOf('.', linkStartString.Length) is >= 0 and var dot && dot < address.Length - 1;
}
