using System.Globalization;

namespace Trelvane.Core.MDText.Processor;

/// <summary>Lines that follow each other with a bullet each. The bullets end at one column, the texts begin at another.</summary>
internal abstract class MarkdownListProcessor : MarkdownLineProcessorBase
{
    protected override void ProcessInternal(List<MarkdownLine> lines, MarkdownRenderingSettings settings)
    {
        for (var first = 0; first < lines.Count; first++)
        {
            var end = first;
            while (end < lines.Count && MarkerLengthIn(lines[end]) is > 0 and var length)
                FormatItem(lines[end], length, end++ - first, settings);
            if (end == first)
                continue;

            SetApart(lines, first, end, settings);
            first = end;
        }
    }

    /// <summary>How many characters at the beginning make the line an item; 0 when it is none.</summary>
    protected abstract int MarkerLength(string text);

    /// <param name="marker">As it was written.</param>
    /// <param name="listLineIdx">The place in the list, from 0.</param>
    /// <param name="settings">What it looks like.</param>
    protected abstract string BulletOf(string marker, int listLineIdx, MarkdownRenderingSettings settings);

    private int MarkerLengthIn(MarkdownLine line) => line.DeleteLineAfterProcessing ? 0 : MarkerLength(line.Builder.ToString());

    private void FormatItem(MarkdownLine line, int markerLength, int index, MarkdownRenderingSettings settings)
    {
        var bullet = Escape(BulletOf(line.Builder.ToString(0, markerLength), index, settings));
        var indent = settings.BulletOffsetPixels + settings.ContentSeperationPixels;
        // A line without height holds the bullet, so that the text follows beside it.
        line.Builder.Remove(0, markerLength).TrimStart(' ')
            .Prepend(string.Create(CultureInfo.InvariantCulture,
                $"<line-height=0%><width={settings.BulletOffsetPixels}><align=right>{bullet}</width></align>\n</line-height><indent={indent}>"))
            .Append("</indent>");
    }

    /// <summary>Puts a little space above and below the list, above in place of the empty lines there.</summary>
    private static void SetApart(List<MarkdownLine> lines, int first, int end, MarkdownRenderingSettings settings)
    {
        var height = string.Create(CultureInfo.InvariantCulture, $"<line-height={settings.VerticalOffset}em>");
        if (first > 0)
            lines[first].Builder.Prepend($"{height}\n</line-height>");
        if (end < lines.Count)
            lines[end - 1].Builder.Append($"\n{height}</line-height>");
        for (var above = first - 1; above > 0 && lines[above].Builder.IsEmptyOrWhitespace(); above--)
            lines[above].DeleteLineAfterProcessing = true;
    }

    /// <summary>Keeps emphasis from taking a bullet for one of its marks.</summary>
    private static string Escape(string bullet) => bullet.Replace(@"\", @"\\").Replace("*", @"\*");
}
