namespace Nimbara.CreatureResearch;

/// <summary>
/// A place on a creature's body that can be scanned. It moves with the body; its mark lies over the picture.
/// </summary>
[ExecutionOrder(70)] // After the body has moved.
public sealed class ResearchTargetView : Component
{
    /// <summary>The layer of targets, the only one that the drone scans.</summary>
    public const int Layer = 17;

    private const float ShrinkTime = 0.5f;

    private readonly Subscriptions subscriptions = new();
    private float currentRotation;
    private bool isScanned;

    /// <summary>Degrees a second.</summary>
    public float ArrowRotSpeed { get; init; } = 50;

    public float ArrowPulseSpeed { get; init; } = 0.1f;

    public float ArrowPulseAmplitude { get; init; } = 0.12f;

    /// <summary>How far the target has to face the camera for its arrow to disappear: 1 is straight at it.</summary>
    public float DotProductToHideLeaderLine { get; init; } = 0.5f;

    /// <summary>How fast the arrow fades, in parts of its opacity a second.</summary>
    public float LeaderLineFadeSpeed { get; init; } = 2;

    public Color ScannedTargetColor { get; init; } = new(0, 1, 0);

    /// <summary>The creature that carries it.</summary>
    public required SceneObject Creature { get; init; }

    public required TargetMark Mark { get; init; }

    public required SphereCollider TargetCollider { get; init; }

    public CreatureScanningState CreatureScanningState { get; init; }

    /// <summary>From the middle of the creature to the target, one unit long.</summary>
    public Vector3 TargetNormal => Owner.Position - Creature.Position is var away && away.Length() > 0.00001f ? Vector3.Normalize(away) : Vector3.Zero;

    protected override void OnEnabled()
    {
        Mark.ArrowOpacity = 1;
        subscriptions.Add<CreatureTargetScannedEvent>(OnTargetScanned);
    }

    protected override void OnDisabled() => subscriptions.End();

    protected override void OnDestroyed()
    {
        if (Mark.Exists())
            Mark.Owner.Destroy();
    }

    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } camera)
            return;
        currentRotation += ArrowRotSpeed * Clock.Delta;
        Mark.ArrowAngle = currentRotation;
        Mark.ArrowScale = 1 + ArrowPulseAmplitude * MathF.Sin(currentRotation * ArrowPulseSpeed);
        var facesCamera = isScanned || -Vector3.Dot(camera.Owner.Forward, TargetNormal) > DotProductToHideLeaderLine;
        Mark.ArrowOpacity = Math.Clamp(Mark.ArrowOpacity + (facesCamera ? -1 : 1) * Clock.Delta * LeaderLineFadeSpeed, 0, 1);
    }

    /// <summary>After research the target is removed. After healing it stays until the wellies have reached it.</summary>
    private void OnTargetScanned(CreatureTargetScannedEvent e)
    {
        if (e.ScannedTarget != this)
            return;
        if (CreatureScanningState is CreatureScanningState.RESEARCH)
        {
            Owner.Destroy();
            return;
        }

        isScanned = true;
        TargetCollider.Enabled = false;
        Mark.Glow = ScannedTargetColor;
        Mark.Owner.ScaleTo(Mark.Owner.LocalScale.X / 1.5f, ShrinkTime);
    }
}
