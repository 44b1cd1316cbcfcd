namespace Nimbara.Engine;

// What is chosen when a tween is made.
public abstract partial class Tween
{
    private double delay;
    private int passes = 1;
    private LoopKind loopKind;
    private Func<float, float>? shape;
    private object? id;
    private object? owner;
    private bool isPaused;
    private bool isInRealTime;
    private Action? started;
    private Action? stepped;
    private Action? passed;
    private Action? completed;
    private Action? killed;

    public Tween Delay(float seconds)
    {
        delay = seconds;
        return this;
    }

    /// <param name="ease">How it runs.</param>
    /// <param name="overshoot">How far the "back" curves swing out.</param>
    public Tween Ease(Ease ease, float overshoot = Easing.Overshoot)
    {
        shape = t => ease.At(t, overshoot);
        return this;
    }

    /// <summary>Follows a drawn curve from its beginning to its last key.</summary>
    public Tween Ease(Curve curve)
    {
        shape = t => curve.At(t * curve.Duration);
        return this;
    }

    /// <param name="times">How often it runs, at least once, or <see cref="Forever"/>.</param>
    /// <param name="kind">How it goes on after a pass.</param>
    public Tween Loop(int times, LoopKind kind = LoopKind.Restart)
    {
        passes = times == Forever ? Forever : Math.Max(1, times);
        loopKind = kind;
        return this;
    }

    /// <summary>A name to control it by, see <see cref="Tweens"/>.</summary>
    public Tween Id(object id)
    {
        this.id = id;
        return this;
    }

    /// <summary>Ends with this component or object, and is found by it.</summary>
    public Tween Owner(object owner)
    {
        this.owner = owner;
        return this;
    }

    /// <summary>Goes on also while game time stands still.</summary>
    public Tween RealTime(bool real = true)
    {
        isInRealTime = real;
        return this;
    }

    /// <summary>Waits for <see cref="Play"/>.</summary>
    public Tween Paused()
    {
        isPaused = true;
        return this;
    }

    /// <summary>After the delay, before the first change.</summary>
    public Tween OnStarted(Action action)
    {
        started += action;
        return this;
    }

    public Tween OnStep(Action action)
    {
        stepped += action;
        return this;
    }

    /// <summary>Each time that it has run once.</summary>
    public Tween OnPass(Action action)
    {
        passed += action;
        return this;
    }

    public Tween OnCompleted(Action action)
    {
        completed += action;
        return this;
    }

    /// <summary>Ended by <see cref="Kill"/> before its time.</summary>
    public Tween OnKilled(Action action)
    {
        killed += action;
        return this;
    }
}
