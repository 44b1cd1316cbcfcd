namespace Nimbara.Engine;

/// <summary>Changes one value.</summary>
/// <param name="target">What the value belongs to; it ends with it.</param>
/// <param name="get">Reads where the value stands when the tween begins.</param>
/// <param name="set">Puts the new value in place.</param>
/// <param name="end">Where it goes, in the words of <paramref name="mix"/>.</param>
/// <param name="mix">The value between start and end at a share of the way.</param>
internal sealed class ValueTween<T>(object? target, Func<T> get, Action<T> set, T end, Func<T, T, float, T> mix)
    : Tween(Tweens.DefaultShape)
{
    private T start = default!;

    public required float Seconds { init => Duration = value; }

    internal override bool IsTargetGone => IsGone(target);

    internal override bool Matches(object ownerOrId) => ownerOrId.Equals(target) || base.Matches(ownerOrId);

    private protected override void ReadStartValues() => start = get();

    private protected override void ShowStart(int shift) => set(mix(start, end, shift));

    private protected override void Change(double share, int shift, bool quiet) => set(mix(start, end, (float)(share + shift)));
}
