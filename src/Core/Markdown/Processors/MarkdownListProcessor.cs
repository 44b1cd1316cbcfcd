using System.Globalization;

namespace Trelvane.Core.MDText.Processor;

/// <summary>Converts lists. Bullets are aligned on the right, texts on the left.</summary>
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

    /// <summary>The length of the marker at the beginning of an item, or 0 if this is none.</summary>
    protected abstract int MarkerLength(string text);

    /// <param name="marker">The marker in the source.</param>
    /// <param name="listLineIdx">The index in the list.</param>
    protected abstract string BulletOf(string marker, int listLineIdx, MarkdownRenderingSettings settings);

    private int MarkerLengthIn(MarkdownLine line) => line.DeleteLineAfterProcessing ? 0 : MarkerLength(line.Builder.ToString());

    private void FormatItem(MarkdownLine line, int markerLength, int index, MarkdownRenderingSettings settings)
    {
        var bullet = Escape(BulletOf(line.Builder.ToString(0, markerLength), index, settings));
        var indent = settings.BulletOffsetPixels + settings.ContentSeperationPixels;
        // The bullet is on a line without height, so that the text appears next to it.
        line.Builder.Remove(0, markerLength).TrimStart(' ')
            .Prepend(string.Create(CultureInfo.InvariantCulture,
                $"<line-height=0%><width={settings.BulletOffsetPixels}><align=right>{bullet}</width></align>\n</line-height><indent={indent}>"))
            .Append("</indent>");
    }

    /// <summary>Adds space above and below the list, and removes empty lines above it.</summary>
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

    /// <summary>Escapes the bullet, so that it is not taken for a mark of emphasis.</summary>
    private static string Escape(string bullet) => bullet.Replace(@"\", @"\\").Replace("*", @"\*");
}
