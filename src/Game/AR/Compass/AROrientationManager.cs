namespace Nimbara.AR;

/// <summary>
/// Turns the sky with its giants to match the compass when the camera's view opens, so that they appear in their true
/// direction.
/// </summary>
public sealed class AROrientationManager(SceneObject creatureManager, FilteredCompassProvider compass, Camera arCamera) : Component
{
    private Quaternion previousRotation = Quaternion.Identity;
    private bool isAligned;

    /// <summary>The parent of the camera.</summary>
    public required SceneObject AROriginRoot { get; init; }

    public CompassCreatureUnlock? ArModeCompass { get; init; }

    public SceneObject? WorldSpaceCompassMarker { get; init; }

    /// <summary>In degrees.</summary>
    public float OffsetBuffer { get; init; }

    public void UpdateAROrientationFromCompass()
    {
        var cameraYaw = arCamera.Owner.GetYaw();
        var headingYaw = Positive(-compass.TrueHeading);
        if (!isAligned)
            previousRotation = creatureManager.LocalRotation;
        isAligned = true;
        creatureManager.LocalAngles = new Vector3(0, OffsetBuffer + cameraYaw + headingYaw, 0);
    }

    public void ResetContent()
    {
        AROriginRoot.Position = default;
        if (isAligned)
            creatureManager.LocalRotation = previousRotation;
        isAligned = false;
    }

    public void ToggleARDebugCompass()
    {
        if (WorldSpaceCompassMarker.Exists())
            WorldSpaceCompassMarker.Active = !WorldSpaceCompassMarker.Active;
    }

    public void OnRootTranslate(Vector2 delta) => AROriginRoot.Position += new Vector3(delta.X, 0, delta.Y);

    public void OnRootRotation(float rotation) => AROriginRoot.LocalAngles = new Vector3(0, rotation, 0);

    protected override void OnLateUpdate()
    {
        // Waits for the compass and the first picture: only together they tell where the phone is pointing.
        if (!isAligned && compass.HasReading && Device.Camera.Latest is not null)
            UpdateAROrientationFromCompass();
        ArModeCompass?.SetHeading(-compass.TrueHeading);
    }

    protected override void OnDisabled() => ResetContent();

    private static float Positive(float degrees) => (degrees % 360 + 360) % 360;
}
