namespace Nimbara.Engine;

/// <summary>
/// A change of a value over time. Options are chained right after it is made; it begins in the tween step of the frame,
/// and only then looks where the value stands. It ends silently when what it changes, or its owner, is destroyed.
/// </summary>
public abstract partial class Tween
{
    public const int Forever = -1;

    /// <summary>So that a frame that ends where the tween does counts as its end, whatever the rounding.</summary>
    private protected const double Tolerance = 1e-6;

    /// <summary>Seconds since the beginning, the delay included.</summary>
    private double time;

    /// <summary>How many passes are done.</summary>
    private int pass;

    /// <summary>The pass that was shown last.</summary>
    private int shownPass;

    /// <summary>The frame that it plays since: what went by before belongs to the frame before.</summary>
    private long playsSince = Clock.Frame;

    /// <summary>Counts the jumps, so that a step notices when a callback made one.</summary>
    private int jumps;

    private bool hasStartValues;
    private bool isUnderWay;
    private bool isAtEnd;
    private bool isKilled;

    private protected Tween(Func<float, float>? shape) => this.shape = shape;

    public bool IsPlaying => !IsOver && !isPaused;

    /// <summary>Completed, killed, or its target is gone.</summary>
    public bool IsOver => isAtEnd || isKilled || Container is { IsOver: true };

    /// <summary>Of one pass.</summary>
    private protected double Duration { get; set; }

    /// <summary>Whether it still stands in the engine's list.</summary>
    internal bool IsListed { get; set; }

    /// <summary>The sequence that moves it.</summary>
    internal Sequence? Container { get; set; }

    internal bool IsEndless => passes == Forever;

    internal bool IsUnderWay => isUnderWay;

    internal double TotalDuration => delay + Duration * passes;

    /// <summary>How many times its whole change was already made, for sequences that loop onward.</summary>
    internal int Shift { get; set; }

    private int ShiftNow => Shift + (loopKind is LoopKind.Onward ? pass : 0);

    /// <summary>What it changes is destroyed.</summary>
    internal virtual bool IsTargetGone => false;

    public void Play()
    {
        if (!isPaused)
            return;
        isPaused = false;
        playsSince = Clock.Frame;
    }

    public void Pause() => isPaused = true;

    /// <summary>Goes back to the values of its first start and plays again, also when it was over.</summary>
    public void Restart()
    {
        Rewind();
        isKilled = false;
        isPaused = false;
        playsSince = Clock.Frame;
        if (Container is null)
            Runtime.Current.Tweens.Add(this);
    }

    /// <summary>Ends it where it is.</summary>
    public void Kill()
    {
        if (IsOver)
            return;
        isKilled = true;
        if (killed is not null)
            Guard.Run(killed);
    }

    /// <summary>Jumps to the end; an endless one goes on.</summary>
    public void Complete(bool withCallbacks = true)
    {
        if (IsOver || IsEndless || EndsWithTarget())
            return;
        jumps++;
        Seek(TotalDuration, quiet: !withCallbacks);
    }

    /// <summary>Whether it is the one meant by an owner, a target or an id.</summary>
    internal virtual bool Matches(object ownerOrId) => ownerOrId.Equals(owner) || ownerOrId.Equals(id);

    internal void Advance(Time clock)
    {
        if (EndsWithTarget() || isPaused)
            return;
        var delta = playsSince == clock.Frame ? 0 : isInRealTime ? clock.RealDelta : clock.Delta;
        Seek(time + delta, quiet: false);
    }

    /// <summary>Moves to a time since the beginning, the delay included; a sequence also moves its parts back.</summary>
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

    /// <summary>Back to the beginning and, if it had begun, to the values from there.</summary>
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
            if (isKilled || jump != jumps || (!quiet && !Tell(stepped, jump)) || !isWholePass)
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

            // The next pass begins with the next frame, also when it has no length: an endless one would never return.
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

    /// <summary>Shows the start values, moved on by so many whole changes.</summary>
    private protected abstract void ShowStart(int shift);

    private protected virtual void BeginPass(int shift) { }

    /// <param name="share">How much of the change is made; more or less than all of it where a curve swings out.</param>
    /// <param name="shift">How many whole changes were made before.</param>
    /// <param name="quiet">Without callbacks.</param>
    private protected abstract void Change(double share, int shift, bool quiet);
}
