namespace Nimbara.CreatureWellness;

/// <summary>Carries a welly from its counter on the screen to a target in the world.</summary>
public sealed class WellyFlyingEffect : Component
{
    private const float Arrived = 0.001f;

    private SceneObject? target;
    private Action? onWellyFlyComplete;

    /// <summary>Units of the world a second.</summary>
    public float FlyingSpeed { get; init; } = 12;

    /// <summary>How far in front of the camera it sets off.</summary>
    public float ZOffset { get; init; } = 5;

    /// <summary>Where it is in the world.</summary>
    public Vector3 Place { get; private set; }

    /// <param name="scannedTarget">Where to; it may move.</param>
    /// <param name="startPosition">Where it stands on the screen.</param>
    /// <param name="onWellyFlyEffectComplete">Called when it has arrived.</param>
    public void StartFlyingEffect(SceneObject scannedTarget, Element startPosition, Action onWellyFlyEffectComplete)
    {
        if (Camera.Main is not { } camera)
            return;
        (target, onWellyFlyComplete) = (scannedTarget, onWellyFlyEffectComplete);
        Place = camera.ToWorld(new Vector3(Canvas.ToScreen(startPosition, startPosition.Rect.Center), ZOffset));
        Owner.Active = true;
    }

    protected override void OnUpdate()
    {
        if (target is null)
            return;
        var way = target.Position - Place;
        var step = FlyingSpeed * Clock.Delta;
        Place = way.Length() <= step ? target.Position : Place + Vector3.Normalize(way) * step;
        if (Vector3.Distance(Place, target.Position) >= Arrived)
            return;
        target = null;
        Owner.Active = false;
        onWellyFlyComplete?.Invoke();
    }

    protected override void OnDisabled() => target = null;
}
