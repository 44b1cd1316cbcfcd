namespace Nimbara.Engine;

/// <summary>Where log lines are written: to the terminal and a file, or into a list for tests.</summary>
internal abstract class LogOutput
{
    public abstract void Write(LogLine line);
}
