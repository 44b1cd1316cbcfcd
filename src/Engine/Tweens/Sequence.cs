namespace Nimbara.Engine;

/// <summary>
/// Plays tweens one after another, in parallel, or at given times. Each reads its start values when it first begins.
/// </summary>
public sealed class Sequence : Tween
{
    private readonly List<Part> parts = [];
    private double lastStart;
    private double shownTime;

    internal Sequence() : base(null) { }

    private readonly record struct Part(double At, Tween Tween)
    {
        public double End => At + Tween.TotalDuration;
    }

    /// <summary>A sequence that is empty or has only callbacks depends on no target.</summary>
    internal override bool IsTargetGone
    {
        get
        {
            var hasTargets = false;
            foreach (var part in parts)
            {
                if (part.Tween is Moment)
                    continue;
                if (!part.Tween.IsTargetGone)
                    return false;
                hasTargets = true;
            }

            return hasTargets;
        }
    }

    public Sequence Append(Tween tween) => Add(Duration, tween);

    /// <summary>Starts together with the last appended tween.</summary>
    public Sequence Join(Tween tween) => Add(lastStart, tween);

    public Sequence Insert(float at, Tween tween) => Add(at, tween);

    public Sequence Interval(float seconds)
    {
        Duration += seconds;
        return this;
    }

    public Sequence Call(Action action) => Add(Duration, new Moment(action));

    private Sequence Add(double at, Tween tween)
    {
        if (tween.IsEndless)
            throw new ArgumentException("An endless tween has no place in a sequence; loop the sequence.", nameof(tween));
        tween.Container = this;
        lastStart = at;
        var index = parts.Count;
        while (index > 0 && parts[index - 1].At > at)
            index--;
        parts.Insert(index, new Part(at, tween));
        Duration = Math.Max(Duration, parts[index].End);
        return this;
    }

    private protected override void ReadStartValues() { }

    private protected override void BeginPass(int shift) => ShowStart(shift);

    private protected override void ShowStart(int shift)
    {
        for (var i = parts.Count - 1; i >= 0; i--)
        {
            parts[i].Tween.Shift = shift;
            parts[i].Tween.Rewind();
        }

        shownTime = 0;
    }

    private protected override void Change(double share, int shift, bool quiet)
    {
        var to = share * Duration;
        var forward = to >= shownTime;
        shownTime = to;
        if (forward)
        {
            // No foreach, because a callback may kill this sequence or add to it.
            for (var i = 0; i < parts.Count && parts[i].At <= to + Tolerance && !IsOver; i++)
            {
                if (!parts[i].Tween.IsOver)
                    parts[i].Tween.Seek(to - parts[i].At, quiet);
            }
        }
        else
        {
            for (var i = parts.Count - 1; i >= 0 && !IsOver; i--)
            {
                if (parts[i].End > to && parts[i].Tween.IsUnderWay)
                    parts[i].Tween.Seek(to - parts[i].At, quiet);
            }
        }
    }
}
