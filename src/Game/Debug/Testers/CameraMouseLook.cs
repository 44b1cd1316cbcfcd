namespace Drennic.Util;

/// <summary>Looks round while the right mouse button is held: turns its object, and tilts the main camera.</summary>
public sealed class CameraMouseLook : Component
{
    /// <summary>Degrees for each pixel of the mouse's movement, before <see cref="Sensitivity"/>.</summary>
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
