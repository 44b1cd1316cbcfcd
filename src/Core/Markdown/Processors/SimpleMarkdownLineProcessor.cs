namespace Trelvane.Core.MDText.Processor;

/// <summary>Converts each line on its own.</summary>
internal abstract class SimpleMarkdownLineProcessor : MarkdownLineProcessorBase
{
    protected override void ProcessInternal(List<MarkdownLine> lines, MarkdownRenderingSettings settings)
    {
        foreach (var line in lines)
        {
            if (!line.DeleteLineAfterProcessing)
                line.Replace([.. ProcessLine(line, settings)]);
        }
    }

    /// <returns>What is converted, in order.</returns>
    protected abstract IEnumerable<Replacement> ProcessLine(MarkdownLine line, MarkdownRenderingSettings settings);
}
