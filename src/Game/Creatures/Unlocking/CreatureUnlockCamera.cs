namespace Nimbara.Creatures;

/// <summary>Circles the creature that the player meets, and trembles while it is scanned.</summary>
[ExecutionOrder(80)] // After the creature has moved, before its anomaly is drawn.
public sealed class CreatureUnlockCamera : Component
{
    /// <summary>The length of frame that <see cref="RotationResponse"/> is tuned for, in seconds.</summary>
    private const float PlainFrame = 0.0167f;

    private Camera? unlockCamera;
    private Bounds bounds;

    /// <summary>The parent of the camera.</summary>
    public required SceneObject CameraRigRoot { get; init; }

    /// <summary>The rig's offset from the middle of the creature, in half lengths of it.</summary>
    public Vector3 PosOffset { get; init; }

    public float ShakeFactor { get; set; }

    public float OrbitRadius { get; private set; } = 25;

    public float OrbitFactor { get; init; } = 1.5f;

    /// <summary>In degrees.</summary>
    public float CurrentRotation { get; private set; }

    /// <summary>The rotation that it turns to, in degrees.</summary>
    public float TargetRotation { get; set; } = 225;

    /// <summary>The higher, the slower.</summary>
    public float RotationResponse { get; init; } = 10;

    public float FieldOfView { get; set; } = 60;

    public CreatureView? SelectedCreature { get; private set; }

    public void SetDroneOrbitTarget(CreatureView selectedCreature, Bounds bounds)
    {
        (SelectedCreature, this.bounds) = (selectedCreature, bounds);
        OrbitRadius = 0.4f * bounds.Size.Length();
    }

    protected override void OnStarted() => unlockCamera = Owner.Get<Camera>();

    protected override void OnUpdate()
    {
        if (!SelectedCreature.Exists())
            return;
        // Shorter frames turn it further, as tuned, but never past its target.
        if (Clock.Delta > 0)
            CurrentRotation += (TargetRotation - CurrentRotation) * Math.Min(1, PlainFrame / (RotationResponse * Clock.Delta));
        CameraRigRoot.Position = bounds.Center + PosOffset * bounds.Size.Z / 2;
        CameraRigRoot.LocalAngles = new Vector3(0, CurrentRotation, 0);
        Owner.LocalPosition = Tremble() * ShakeFactor - Vector3.UnitZ * OrbitRadius * OrbitFactor;
        // A longer window shows more above and below the creature, which stays as wide.
        var opening = MathF.Tan(FieldOfView * MathF.PI / 360) * Canvas.SafeArea.Height / Canvas.Reference.Y;
        unlockCamera?.FieldOfView = 2 * MathF.Atan(opening) * 180 / MathF.PI;
    }

    /// <summary>A random point in a ball of radius 1.</summary>
    private static Vector3 Tremble()
    {
        var way = new Vector3(Chance.Range(-1f, 1f), Chance.Range(-1f, 1f), Chance.Range(-1f, 1f));
        return way == Vector3.Zero ? way : Vector3.Normalize(way) * MathF.Cbrt(Chance.Value);
    }
}
