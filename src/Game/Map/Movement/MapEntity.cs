namespace Trelvane.Maps;

/// <summary>Stands at a place of the map, and eases there when the place or the map moves.</summary>
public class MapEntity : Component
{
    /// <summary>Unknown until the map moves.</summary>
    public GeoCoordinate LatLong { get; set; }

    /// <summary>The map it stands on; null until that moves.</summary>
    public Map? map { get; private set; }

    protected override void OnEnabled() => EventManager.SubscribeEventListener<MapMovementEvent>(OnMapMovementEvent);

    protected override void OnDisabled() => EventManager.UnsubscribeEventListener<MapMovementEvent>(OnMapMovementEvent);

    protected override void OnLateUpdate()
    {
        if (map is not null)
            Owner.Position = Vector3.Lerp(Owner.Position, map.ToWorld(LatLong), Math.Min(1, Clock.Delta * MapMovement.EasingSpeed));
    }

    protected virtual void OnMapMovementEvent(MapMovementEvent evt) => (LatLong, map) = (evt.GeoCoordinate, evt.ActiveMap);
}
