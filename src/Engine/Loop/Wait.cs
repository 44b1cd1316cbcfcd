namespace Nimbara.Engine;

/// <summary>
/// What a routine can wait for. It may also yield null for the next frame, a task, another <see cref="Routine"/>,
/// or an enumerator with steps to run first.
/// </summary>
public abstract class Wait
{
    private const double Tolerance = 1e-6;

    private protected Wait() { }

    /// <summary>Until the frame is drawn, just before it is shown.</summary>
    public static Wait EndOfFrame { get; } = new EndOfFrameWait();

    public static Wait Seconds(double seconds) => new TimeWait(Clock.Time + seconds, real: false);

    /// <summary>Continues while game time stands still.</summary>
    public static Wait RealSeconds(double seconds) => new TimeWait(Clock.RealTime + seconds, real: true);

    /// <param name="condition">Looked at in every frame.</param>
    /// <param name="seconds">How long it must have held without a break.</param>
    public static Wait Until(Func<bool> condition, double seconds = 0) => new ConditionWait(condition, seconds);

    internal abstract bool IsOver { get; }

    private sealed class EndOfFrameWait : Wait
    {
        internal override bool IsOver => true;
    }

    private sealed class TimeWait(double until, bool real) : Wait
    {
        internal override bool IsOver => (real ? Clock.RealTime : Clock.Time) >= until - Tolerance;
    }

    private sealed class ConditionWait(Func<bool> condition, double seconds) : Wait
    {
        private double begun = Clock.Time;

        internal override bool IsOver
        {
            get
            {
                if (condition())
                    return Clock.Time - begun >= seconds - Tolerance;
                begun = Clock.Time;
                return false;
            }
        }
    }
}
