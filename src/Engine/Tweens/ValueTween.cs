namespace Nimbara.Engine;

/// <summary>Changes one value.</summary>
/// <param name="end">The final value, or whatever else <paramref name="mix"/> takes as its second argument.</param>
/// <param name="mix">Interpolates between start and end.</param>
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
