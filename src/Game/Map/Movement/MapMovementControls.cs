namespace Trelvane.Maps;

/// <summary>For developers: Z brings the map near, X shows the region.</summary>
public sealed class MapMovementControls(Map map) : Component
{
    private readonly Subscriptions subscriptions = new();
    private bool mapFrozen;

    /// <summary>In seconds.</summary>
    public float TravelDuration { get; init; } = 5;

    protected override void OnCreated() => subscriptions.Add<MapFreezeEvent>(e => mapFrozen = e.IsFreezing);

    protected override void OnDestroyed() => subscriptions.End();

    protected override void OnUpdate()
    {
        if (!map.IsInitialized)
            return;
        if (Keys.WentDown(Key.Z))
            ZoomTo(14.6f);
        if (Keys.WentDown(Key.X))
            ZoomTo(10);
    }

    private void ZoomTo(float zoom)
    {
        if (!mapFrozen)
            EventManager.TriggerEvent(new MapMovementEvent(map, map.Center, zoom, TravelDuration));
    }
}
