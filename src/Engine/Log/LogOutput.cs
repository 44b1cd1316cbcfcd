namespace Nimbara.Engine;

/// <summary>Where log lines go besides the listener: the terminal, a file, a test's list.</summary>
internal abstract class LogOutput
{
    public abstract void Write(LogLine line);
}
