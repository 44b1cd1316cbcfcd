namespace Nimbara.Debug;

/// <summary>Lets whatever calls an action write to the log.</summary>
public sealed class DebugLogCommandSO
{
    public void LogSimpleString(string value) => Log.Info(value);
}
