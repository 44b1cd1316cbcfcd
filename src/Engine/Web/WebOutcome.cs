namespace Nimbara.Engine;

public enum WebOutcome
{
    Success,
    /// <summary>There was no answer: offline, unknown host, or a timeout.</summary>
    NoConnection,
    /// <summary>The server answered with an error, 400 or higher.</summary>
    BadStatus,
    /// <summary>The answer was not what was asked for.</summary>
    Unreadable,
}
