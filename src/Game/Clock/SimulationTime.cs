namespace Drennic.Operations;

/// <summary>The time by which every timer of the game runs: the player's wall clock, pushed forward at will.</summary>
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
