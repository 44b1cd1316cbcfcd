namespace Nimbara;

/// <summary>Fades the group beside it in each time that it is shown.</summary>
public sealed class FadeInOnEnable : Component
{
    private Tween? fading;

    public float FadeInTimeInSeconds { get; init; } = 0.25f;

    protected override void OnEnabled()
    {
        if (!Owner.TryGet<Group>(out var group))
            return;
        group.Opacity = 0;
        fading = group.FadeTo(1, FadeInTimeInSeconds);
    }

    protected override void OnDisabled() => fading?.Complete(withCallbacks: false);
}
