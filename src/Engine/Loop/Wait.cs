namespace Nimbara.Engine;

/// <summary>
/// What a routine can wait for. It may also yield null for the next frame, a task, another <see cref="Routine"/>,
/// or an enumerator with steps to run first.
/// </summary>
public abstract class Wait
{
    private protected Wait() { }

    /// <summary>Until the frame is drawn, just before it is shown.</summary>
    public static Wait EndOfFrame { get; } = new EndOfFrameWait();

    public static Wait Seconds(double seconds) => new TimeWait(Clock.Time + seconds, real: false);

    /// <summary>Continues while game time stands still.</summary>
    public static Wait RealSeconds(double seconds) => new TimeWait(Clock.RealTime + seconds, real: true);

    public static Wait Until(Func<bool> condition) => new ConditionWait(condition);

    internal abstract bool IsOver { get; }

    private sealed class EndOfFrameWait : Wait
    {
        internal override bool IsOver => true;
    }

    private sealed class TimeWait(double until, bool real) : Wait
    {
        internal override bool IsOver => (real ? Clock.RealTime : Clock.Time) >= until - 1e-6;
    }

    private sealed class ConditionWait(Func<bool> condition) : Wait
    {
        internal override bool IsOver => condition();
    }
}
