namespace Trelvane.Maps;

/// <summary>Eases the map toward where the player is, so that it does not jump with every fix of the phone.</summary>
[ExecutionOrder(-100)]
public sealed class MapMovement(Map map) : Component
{
    /// <summary>In metres. If the phone reports a smaller change, it is only noise.</summary>
    private const int MinMoveDistance = 5;

    /// <summary>In degrees. Nobody can have walked farther than this, so the map jumps there.</summary>
    private const double Walk = 0.1;

    private readonly Subscriptions subscriptions = new();
    private GeoCoordinate? targetPosition;
    private float targetZoom;
    private GeoCoordinate prevPos;
    private bool isMapFrozen;

    /// <summary>The share of the remaining way that the map, and all that stands on it, covers in a second.</summary>
    public static float EasingSpeed { get; set; } = 4;

    /// <summary>Null if the location cannot be spoofed.</summary>
    public TrelvaneMapManager? Manager { get; init; }

    protected override void OnStarted()
    {
        prevPos = map.Center;
        Device.Location.Moved += OnFix;
    }

    protected override void OnEnabled()
    {
        subscriptions.Add<MapMovementEvent>(OnMapMovement);
        subscriptions.Add<MapInitializedEvent>(e => targetPosition ??= map.Center);
        subscriptions.Add<MapFreezeEvent>(e => isMapFrozen = e.IsFreezing);
    }

    protected override void OnDisabled() => subscriptions.End();

    protected override void OnDestroyed() => Device.Location.Moved -= OnFix;

    protected override void OnLateUpdate()
    {
        if (targetPosition is not { } target || !map.IsInitialized)
            return;
        var step = Math.Min(1, Clock.Delta * EasingSpeed);
        if (Math.Abs(target.Latitude - map.Center.Latitude) > Walk || Math.Abs(target.Longitude - map.Center.Longitude) > Walk)
        {
            map.MoveTo(target, map.Zoom);
            return;
        }

        // In double precision: rounded to single, small steps would vanish and the map would stop metres away.
        var smooth = (double)step * step * (3 - 2.0 * step);
        var center = new GeoCoordinate(
            target.Latitude * smooth + map.Center.Latitude * (1 - smooth), target.Longitude * smooth + map.Center.Longitude * (1 - smooth));
        map.MoveTo(center, targetZoom > 0 ? map.Zoom + (targetZoom - map.Zoom) * step : map.Zoom);
    }

    private void OnMapMovement(MapMovementEvent evt)
    {
        var target = evt.GeoCoordinate;
        if (evt.CameraOffset != Vector2.Zero)
            target = map.ToGeo(map.ToWorld(target) + new Vector3(evt.CameraOffset.X, 0, evt.CameraOffset.Y));
        (targetPosition, targetZoom) = (target, evt.Zoom);
    }

    private void OnFix(LocationFix fix)
    {
        var place = new GeoCoordinate(fix.Latitude, fix.Longitude);
        // A spoofed location does not follow the phone.
        if (isMapFrozen || Manager is { IsLocationSpoofed: true } || MapUtil.MeasureDistance(place, prevPos) <= MinMoveDistance)
            return;
        (prevPos, targetPosition, targetZoom) = (place, place, map.Zoom);
    }
}
