namespace Nimbara.AR;

/// <summary>Lights the giants from where the sun is at the player's location.</summary>
public sealed class ARLightingManager(ARSunPositioner sunPositioner, Map map) : Component
{
    private readonly Subscriptions subscriptions = new();

    protected override void OnStarted() => subscriptions.Add<MapInitializedEvent>(_ => Place());

    protected override void OnEnabled() => Place();

    protected override void OnDestroyed() => subscriptions.End();

    private void Place() => sunPositioner.SetGeoPosition((float)map.Center.Latitude, (float)map.Center.Longitude);
}
