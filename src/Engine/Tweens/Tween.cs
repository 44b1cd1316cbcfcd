namespace Nimbara.Engine;

/// <summary>
/// Changes a value over time. Options are chained right after creation, because the tween starts in the tween step of the
/// frame; it reads its start value then. It ends silently when its target or owner is destroyed.
/// </summary>
public abstract partial class Tween
{
    public const int Forever = -1;

    /// <summary>Keeps rounding errors from delaying the end by a frame.</summary>
    private protected const double Tolerance = 1e-6;

    /// <summary>Seconds since the beginning, including the delay.</summary>
    private double time;

    /// <summary>The number of finished passes.</summary>
    private int pass;

    /// <summary>The pass whose values were set last.</summary>
    private int shownPass;

    /// <summary>The frame in which it began to play. The time of that frame does not count yet.</summary>
    private long playsSince = Clock.Frame;

    /// <summary>Counts jumps, so that an update notices when a callback made one.</summary>
    private int jumps;

    private bool hasStartValues;
    private bool isUnderWay;
    private bool isAtEnd;
    private bool isKilled;

    private protected Tween(Func<float, float>? shape) => this.shape = shape;

    public bool IsPlaying => !IsOver && !isPaused;

    /// <summary>Whether it was completed or killed, or has lost its target.</summary>
    public bool IsOver => isAtEnd || isKilled || Container is { IsOver: true };

    /// <summary>The length of one pass in seconds.</summary>
    private protected double Duration { get; set; }

    /// <summary>Whether it is in the engine's list.</summary>
    internal bool IsListed { get; set; }

    /// <summary>The sequence it is a part of.</summary>
    internal Sequence? Container { get; set; }

    internal bool IsEndless => passes == Forever;

    internal bool IsUnderWay => isUnderWay;

    internal double TotalDuration => delay + Duration * passes;

    /// <summary>How many times its whole change has already been applied, for sequences that loop <see cref="LoopKind.Onward"/>.</summary>
    internal int Shift { get; set; }

    private int ShiftNow => Shift + (loopKind is LoopKind.Onward ? pass : 0);

    /// <summary>Whether its target was destroyed.</summary>
    internal virtual bool IsTargetGone => false;

    public void Play()
    {
        if (!isPaused)
            return;
        isPaused = false;
        playsSince = Clock.Frame;
    }

    public void Pause() => isPaused = true;

    /// <summary>Plays again from its first start values, even if it was over.</summary>
    public void Restart()
    {
        Rewind();
        isKilled = false;
        isPaused = false;
        playsSince = Clock.Frame;
        if (Container is null)
            Runtime.Current.Tweens.Add(this);
    }

    /// <summary>Ends it at its current value.</summary>
    public void Kill()
    {
        if (!IsOver)
            isKilled = true;
    }

    /// <summary>Jumps to the end. An endless one just continues.</summary>
    public void Complete(bool withCallbacks = true)
    {
        if (IsOver || IsEndless || EndsWithTarget())
            return;
        jumps++;
        Seek(TotalDuration, quiet: !withCallbacks);
    }

    /// <summary>Whether this is its owner, target or id.</summary>
    internal virtual bool Matches(object ownerOrId) => ownerOrId.Equals(owner) || ownerOrId.Equals(id);

    internal void Advance(Time clock)
    {
        if (EndsWithTarget() || isPaused)
            return;
        var delta = playsSince == clock.Frame ? 0 : isInRealTime ? clock.RealDelta : clock.Delta;
        Seek(time + delta, quiet: false);
    }

    /// <summary>Jumps to a time, including the delay. A sequence can also move its parts back.</summary>
    internal void Seek(double to, bool quiet)
    {
        var forward = to >= time;
        time = to;
        var played = to - delay;
        if (played < -Tolerance)
        {
            if (isUnderWay)
                Rewind();
            return;
        }

        var jump = jumps;
        if (!isUnderWay)
        {
            isUnderWay = true;
            if (!hasStartValues)
                ReadStartValues();
            hasStartValues = true;
            if (!quiet && !Tell(started, jump))
                return;
        }

        if (forward)
        {
            RunForward(played, quiet, jump);
            return;
        }

        isAtEnd = false;
        pass = Duration > 0 ? Math.Min((int)(played / Duration), passes - 1) : 0;
        Show(played - pass * Duration, quiet);
    }

    /// <summary>Returns to the beginning and, if it had begun, restores the start values.</summary>
    internal void Rewind()
    {
        jumps++;
        (time, pass, shownPass, isUnderWay, isAtEnd) = (0, 0, 0, false, false);
        if (hasStartValues && !IsTargetGone)
            ShowStart(Shift);
    }

    private void RunForward(double played, bool quiet, int jump)
    {
        while (true)
        {
            var isWholePass = played >= (pass + 1) * Duration - Tolerance;
            Show(isWholePass ? Duration : played - pass * Duration, quiet);
            if (isKilled || jump != jumps || !isWholePass)
                return;
            pass++;
            if (!quiet && !Tell(passed, jump))
                return;
            if (pass == passes)
            {
                isAtEnd = true;
                if (!quiet)
                    Tell(completed, jump);
                return;
            }

            // A pass without length ends the loop for this frame, or an endless tween would never return.
            if (played <= pass * Duration + Tolerance || Duration <= 0)
                return;
        }
    }

    private void Show(double into, bool quiet)
    {
        if (IsTargetGone)
            return;
        if (pass != shownPass && loopKind is not LoopKind.Yoyo)
            BeginPass(ShiftNow);
        shownPass = pass;
        var share = Duration > 0 ? into / Duration : 1;
        if (loopKind is LoopKind.Yoyo && pass % 2 == 1)
            share = 1 - share;
        if (shape is not null)
            share = shape((float)share);
        Change(share, ShiftNow, quiet);
    }

    private bool EndsWithTarget()
    {
        if (IsTargetGone || IsGone(owner))
            isKilled = true;
        return isKilled;
    }

    /// <returns>False when the callback ended the tween or made it jump.</returns>
    private bool Tell(Action? action, int jump)
    {
        if (action is not null)
            Guard.Run(action);
        return !isKilled && jump == jumps;
    }

    private protected static bool IsGone(object? thing) => thing is SceneObject { IsDestroyed: true } or Component { IsDestroyed: true };

    private protected abstract void ReadStartValues();

    /// <summary>Sets the start values, with this many whole changes added.</summary>
    private protected abstract void ShowStart(int shift);

    private protected virtual void BeginPass(int shift) { }

    /// <param name="share">The part of the change to apply, which curves that overshoot take below 0 or above 1.</param>
    /// <param name="shift">The number of whole changes applied before.</param>
    /// <param name="quiet">Without callbacks.</param>
    private protected abstract void Change(double share, int shift, bool quiet);
}
