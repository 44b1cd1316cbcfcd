namespace Trelvane.Core.Events;

/// <summary>Passes between the developers' tools.</summary>
public class DebugEvent : CatalogueEvent;

/// <summary>A line for the log that developers read in the game.</summary>
public sealed class DebugLogEvent(string message, LogLevel logType = LogLevel.Information) : DebugEvent
{
    public string Message { get; } = message;

    public LogLevel LogType { get; } = logType;
}

/// <summary>Empties the log that developers read in the game.</summary>
public sealed class DebugClearLogEvent : DebugEvent;

/// <summary>Lets the counting of pop-ups begin anew.</summary>
public sealed class DebugResetTrackingEvent(bool resetPopupActive) : DebugEvent
{
    public bool ResetPopupActive { get; } = resetPopupActive;
}
