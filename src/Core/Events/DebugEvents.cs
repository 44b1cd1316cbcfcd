namespace Trelvane.Core.Events;

/// <summary>An event between developer tools.</summary>
public class DebugEvent : CatalogueEvent;

/// <summary>Adds a line to the in-game log for developers.</summary>
public sealed class DebugLogEvent(string message, LogLevel logType = LogLevel.Information) : DebugEvent
{
    public string Message { get; } = message;

    public LogLevel LogType { get; } = logType;
}

/// <summary>Clears the in-game log for developers.</summary>
public sealed class DebugClearLogEvent : DebugEvent;

/// <summary>Resets the counting of pop-ups.</summary>
public sealed class DebugResetTrackingEvent(bool resetPopupActive) : DebugEvent
{
    public bool ResetPopupActive { get; } = resetPopupActive;
}
