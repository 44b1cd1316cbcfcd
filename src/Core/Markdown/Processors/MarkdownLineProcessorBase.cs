namespace Trelvane.Core.MDText.Processor;

/// <summary>Knows one thing of the dialect, and rewrites the lines that have it.</summary>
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
