namespace Nimbara.Engine;

/// <summary>The only source of time for the game: tests move it, the window lets it run.</summary>
public static class Clock
{
    private static Time Hands => Runtime.Current.Time;

    /// <summary>Seconds of game time since the start, affected by <see cref="Scale"/>.</summary>
    public static double Time => Hands.Game;

    /// <summary>Seconds since the start.</summary>
    public static double RealTime => Hands.Real;

    /// <summary>Seconds of game time that the last frame took.</summary>
    public static float Delta => Hands.Delta;

    public static float RealDelta => Hands.RealDelta;

    /// <summary>How fast game time runs; 0 stands still.</summary>
    public static float Scale
    {
        get => Hands.Scale;
        set => Hands.Scale = Math.Max(0, value);
    }

    /// <summary>Number of the frame, from 1.</summary>
    public static long Frame => Hands.Frame;

    public static DateTime UtcNow => Runtime.Current.Services.Calendar.GetUtcNow().UtcDateTime;

    /// <summary>The date and time on the player's wall.</summary>
    public static DateTime Now => Runtime.Current.Services.Calendar.GetLocalNow().DateTime;

    public static TimeZoneInfo Zone => Runtime.Current.Services.Calendar.LocalTimeZone;
}
