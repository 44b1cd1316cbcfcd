namespace Trelvane.Core.MDText.Processor;

/// <summary>Converts one feature of the dialect.</summary>
internal abstract class MarkdownLineProcessorBase
{
    public void Process(List<MarkdownLine> lines, MarkdownRenderingSettings settings)
    {
        if (AllowedToProcess(settings))
            ProcessInternal(lines, settings);
    }

    protected abstract bool AllowedToProcess(MarkdownRenderingSettings settings);

    protected abstract void ProcessInternal(List<MarkdownLine> lines, MarkdownRenderingSettings settings);
}
