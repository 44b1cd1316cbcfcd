namespace Nimbara.Engine;

/// <summary>The only source of time for the game, so that tests can control it.</summary>
public static class Clock
{
    private static Time Hands => Runtime.Current.Time;

    /// <summary>Seconds of game time since the start, affected by <see cref="Scale"/>.</summary>
    public static double Time => Hands.Game;

    /// <summary>Seconds since the start.</summary>
    public static double RealTime => Hands.Real;

    /// <summary>Seconds of game time since the last frame.</summary>
    public static float Delta => Hands.Delta;

    public static float RealDelta => Hands.RealDelta;

    /// <summary>The speed of game time; at 0 it stands still.</summary>
    public static float Scale
    {
        get => Hands.Scale;
        set => Hands.Scale = Math.Max(0, value);
    }

    /// <summary>The number of the frame, from 1.</summary>
    public static long Frame => Hands.Frame;

    public static DateTime UtcNow => Runtime.Current.Services.Calendar.GetUtcNow().UtcDateTime;

    /// <summary>The local date and time of the player.</summary>
    public static DateTime Now => Runtime.Current.Services.Calendar.GetLocalNow().DateTime;

    public static TimeZoneInfo Zone => Runtime.Current.Services.Calendar.LocalTimeZone;
}
