namespace Trelvane.Core.MDText.Processor;

/// <summary>Converts each line on its own.</summary>
internal abstract class SimpleMarkdownLineProcessor : MarkdownLineProcessorBase
{
    protected override void ProcessInternal(List<MarkdownLine> lines, MarkdownRenderingSettings settings)
    {
        foreach (var line in lines)
        {
            if (!line.DeleteLineAfterProcessing)
                ProcessLine(line, settings);
        }
    }

    protected abstract void ProcessLine(MarkdownLine line, MarkdownRenderingSettings settings);
}
