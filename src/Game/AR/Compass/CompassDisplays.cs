namespace Nimbara.AR;

/// <summary>Turns its element with a camera.</summary>
public sealed class CameraCompassUI(SceneObject targetTransform) : Component
{
    protected override void OnUpdate() => Element.Angle = targetTransform.GetYaw();
}

/// <summary>A compass needle in the world.</summary>
public sealed class CompassTransform(FilteredCompassProvider? compass = null) : Component
{
    private FilteredCompassProvider? compass = compass;

    protected override void OnStarted() => compass ??= Scenes.Get<FilteredCompassProvider>(includeInactive: true);

    protected override void OnUpdate()
    {
        if (compass is not null)
            Owner.LocalAngles = new Vector3(0, compass.TrueHeading + 180, 0);
    }
}

/// <summary>A compass needle on the screen.</summary>
public sealed class CompassUI(FilteredCompassProvider compass) : Component
{
    protected override void OnUpdate()
    {
        if (compass.HasReading)
            Element.Angle = compass.TrueHeading;
    }
}
