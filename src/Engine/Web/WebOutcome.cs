namespace Nimbara.Engine;

public enum WebOutcome
{
    Success,
    /// <summary>Nobody answered: offline, no such place, or the time was up.</summary>
    NoConnection,
    /// <summary>The answer was an error, 400 and up.</summary>
    BadStatus,
    /// <summary>Something came that is not what was asked for.</summary>
    Unreadable,
}
