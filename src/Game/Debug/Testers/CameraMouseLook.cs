namespace Drennic.Util;

/// <summary>Looks round with the right mouse button: its object turns, and the main camera nods.</summary>
public sealed class CameraMouseLook : Component
{
    /// <summary>Of the mouse's way, in pixels.</summary>
    private const float Axis = 0.05f;

    private Vector2 trackedRotation;
    private Vector2 before;

    public float Sensitivity { get; init; } = 3;

    protected override void OnUpdate()
    {
        var way = (Pointer.Position - before) * Axis;
        before = Pointer.Position;
        if (!Pointer.IsRightDown)
            return;
        trackedRotation += new Vector2(-way.Y, way.X);
        Owner.Rotation = Angles.ToRotation(new Vector3(0, Sensitivity * trackedRotation.Y, 0));
        if (Camera.Main is { } camera)
            camera.Owner.LocalRotation = Angles.ToRotation(new Vector3(Sensitivity * trackedRotation.X, 0, 0));
    }
}
