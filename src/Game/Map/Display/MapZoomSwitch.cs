namespace Trelvane.Maps;

/// <summary>Shows one thing near and another far away.</summary>
public sealed class MapZoomSwitch : Component
{
    private bool targetReached;

    /// <summary>Shown once the map is near enough.</summary>
    public List<SceneObject> ObjectsToEnable { get; init; } = [];

    /// <summary>Shown until the map is near enough.</summary>
    public List<SceneObject> ObjectsToDisable { get; init; } = [];

    /// <summary>Between the map's farthest and nearest zoom, from 0 to 1.</summary>
    public float ZoomTarget { get; init; } = 0.5f;

    protected override void OnStarted() => Map.ZoomChanged += OnZoom;

    protected override void OnDestroyed() => Map.ZoomChanged -= OnZoom;

    private void OnZoom(float zoom)
    {
        var (min, max) = (MapConfiguration.Current.MinZoom, MapConfiguration.Current.MaxZoom);
        var isReached = (min == max ? 0 : Math.Clamp((zoom - min) / (max - min), 0, 1)) >= ZoomTarget;
        if (isReached == targetReached)
            return;
        targetReached = isReached;
        ObjectsToDisable.ForEach(target => target.Active = !isReached);
        ObjectsToEnable.ForEach(target => target.Active = isReached);
    }
}
