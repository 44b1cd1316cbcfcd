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
    private Action? passed;
    private Action? completed;

    public Tween Delay(float seconds)
    {
        delay = seconds;
        return this;
    }

    /// <param name="overshoot">How far the "back" curves overshoot.</param>
    public Tween Ease(Ease ease, float overshoot = Easing.Overshoot)
    {
        shape = t => ease.At(t, overshoot);
        return this;
    }

    /// <summary>Follows a curve up to its last key.</summary>
    public Tween Ease(Curve curve)
    {
        shape = t => curve.At(t * curve.Duration);
        return this;
    }

    /// <param name="times">The number of passes, or <see cref="Forever"/>.</param>
    /// <param name="kind">How the next pass begins.</param>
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

    /// <summary>The tween ends when this component or object is destroyed, and <see cref="Tweens"/> finds it by its owner.</summary>
    public Tween Owner(object owner)
    {
        this.owner = owner;
        return this;
    }

    /// <summary>Keeps running while game time is stopped.</summary>
    public Tween RealTime(bool real = true)
    {
        isInRealTime = real;
        return this;
    }

    /// <summary>Called after the delay, before the first change.</summary>
    public Tween OnStarted(Action action)
    {
        started += action;
        return this;
    }

    /// <summary>Called after each pass.</summary>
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
}
