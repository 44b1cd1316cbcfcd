namespace Trelvane.Cam;

/// <summary>Moves the rig that carries the map's camera.</summary>
public abstract class CameraRigEvent : CatalogueEvent;

/// <param name="worldPos">Its height is left out.</param>
/// <param name="isAnimated">Whether it moves there, rather than jumping.</param>
/// <param name="duration">In seconds.</param>
/// <param name="callback">Called on arrival.</param>
public sealed class MoveCameraRigEvent(Vector3 worldPos, bool isAnimated = false, float duration = 0, Action? callback = null) : CameraRigEvent
{
    public Vector3 WorldPos { get; } = worldPos;
    public bool IsAnimated { get; } = isAnimated;
    public float Duration { get; } = duration;
    public Action? Callback { get; } = callback;
}

public sealed class FollowWithCameraRigEvent(SceneObject objectToFollow) : CameraRigEvent
{
    public SceneObject ObjectToFollow { get; } = objectToFollow;
}

/// <summary>How near the map's camera orbits the player.</summary>
public abstract class MapCameraEvents : CatalogueEvent;

/// <param name="targetZoom">0 is near, 1 is far.</param>
/// <param name="duration">In seconds.</param>
/// <param name="lockZoom">Whether the player may not pinch afterwards.</param>
public sealed class AnimateOrbitZoomEvent(float targetZoom, float duration, bool lockZoom) : MapCameraEvents
{
    /// <summary>The map's usual view: low over the roofs, with the giants against the sky.</summary>
    public const float Usual = 0;

    public float TargetZoom { get; } = Math.Clamp(targetZoom, 0, 1);
    public float Duration { get; } = duration;
    public bool LockZoom { get; } = lockZoom;
}

/// <summary>Forbids the player to pinch the map, or allows it again.</summary>
public sealed class LockOrbitZoomFeatureEvent(bool lockZoomFeature) : MapCameraEvents
{
    public bool LockZoomFeature { get; } = lockZoomFeature;
}
