namespace Drennic.Util;

/// <summary>Keeps an object over the place on Earth where it stood when the map opened, at its height.</summary>
public sealed class MappedPath : Component
{
    private readonly Subscriptions subscriptions = new();
    private GeoCoordinate mapPos;
    private float altitude;
    private Map? map;
    private bool inAR;
    private RenderMode currentMode;

    protected override void OnCreated()
    {
        subscriptions.Add<MapInitializedEvent>(_ => Anchor());
        subscriptions.Add<RequestRenderModeChangeEvent>(e => currentMode = e.RequestedMode);
        subscriptions.Add<MapMovementEvent>(OnMapMovement);
        subscriptions.Add<CoreChangeGameModeEvent>(OnChangeGameMode);
    }

    protected override void OnStarted() => Refresh();

    protected override void OnDestroyed() => subscriptions.End();

    private void Anchor()
    {
        map = Scenes.Get<Map>(includeInactive: true);
        if (map is not null)
            (altitude, mapPos) = (Owner.Position.Y, map.ToGeo(Owner.Position));
    }

    private void Refresh()
    {
        if (map is null)
            Anchor();
        if (map is not null && currentMode == RenderMode.MAP)
            Owner.Position = map.ToWorld(mapPos) with { Y = altitude };
    }

    private void OnMapMovement(MapMovementEvent e)
    {
        if (!inAR)
            Refresh();
    }

    private void OnChangeGameMode(CoreChangeGameModeEvent e)
    {
        inAR = e.GameMode == GameMode.AR;
        if (!inAR)
            Refresh();
    }
}
