namespace Drennic.Operations;

/// <summary>The time that every timer of the game uses: local time, which developers can push forward.</summary>
public static class SimulationTime
{
    public static DateTime Time { get; private set; }

    /// <summary>How far the last frame advanced.</summary>
    public static TimeSpan deltaTimeSpan { get; private set; }

    /// <summary><see cref="deltaTimeSpan"/> in seconds.</summary>
    public static double deltaTime => deltaTimeSpan.TotalSeconds;

    public static DateTime ResetTime() => Time = Clock.Now;

    public static DateTime AdvanceTime(TimeSpan span)
    {
        deltaTimeSpan = span;
        return Time += span;
    }
}
