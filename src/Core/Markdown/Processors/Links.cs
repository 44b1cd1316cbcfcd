using System.Globalization;

namespace Trelvane.Core.MDText.Processor;

/// <summary>Converts links: <c>[text](target)</c>.</summary>
internal sealed class Links : SimpleMarkdownLineProcessor
{
    public static string Write(string target, string text, MarkdownRenderingSettings settings) =>
        $"<color=#{Hex(settings.LinkColor)}><link=\"{target}\">{text}</link></color>";

    protected override bool AllowedToProcess(MarkdownRenderingSettings settings) => settings.RenderLinks;

    protected override IEnumerable<Replacement> ProcessLine(MarkdownLine line, MarkdownRenderingSettings settings)
    {
        var text = line.Builder;
        for (var at = 0; (at = line.UnescapedIndexOf("[", at)) >= 0;)
        {
            var textEnd = line.UnescapedIndexOf("]", at + 1);
            if (textEnd < 0 || line.UnescapedIndexOf("(", textEnd) != textEnd + 1)
                yield break;
            var end = line.UnescapedIndexOf(")", textEnd + 2);
            if (end < 0)
                yield break;

            var (shown, target) = (text.ToString(at + 1, textEnd - at - 1), text.ToString(textEnd + 2, end - textEnd - 2));
            // A link without text or target stays as it is.
            if (shown.Length > 0 && target.Length > 0)
                yield return new(at, end + 1, Write(target, shown, settings));
            at = end + 1;
        }
    }

    private static string Hex(Color color) =>
        string.Create(CultureInfo.InvariantCulture, $"{Byte(color.R):X2}{Byte(color.G):X2}{Byte(color.B):X2}{Byte(color.A):X2}");

    private static int Byte(float part) => (int)MathF.Round(Math.Clamp(part, 0, 1) * 255);
}
