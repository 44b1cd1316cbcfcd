namespace Nimbara;

/// <summary>Lets its object grow to its size each time that it is shown, or when it is told to.</summary>
public sealed class ScaleOnEnable : Component
{
    private Tween? scaling;

    public float ScaleTimeInSeconds { get; init; } = 0.25f;

    public Vector3 StartScale { get; init; }

    public Vector3 TargetScale { get; init; } = Vector3.One;

    public Ease Ease { get; init; } = Tweens.DefaultEase;

    /// <summary>Plays only when <see cref="PlayAnimation"/> is called.</summary>
    public bool ManualMode { get; init; }

    public void PlayAnimation()
    {
        scaling?.Kill();
        Owner.LocalScale = StartScale;
        scaling = Owner.ScaleTo(TargetScale, ScaleTimeInSeconds).Ease(Ease);
    }

    protected override void OnEnabled()
    {
        if (!ManualMode)
            PlayAnimation();
    }

    protected override void OnDisabled() => scaling?.Complete(withCallbacks: false);
}
