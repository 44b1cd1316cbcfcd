namespace Nimbara.AR;

/// <summary>Lets the sun shine on giants from where it stands over the player.</summary>
public sealed class ARLightingManager(ARSunPositioner sunPositioner, Map map) : Component
{
    private readonly Subscriptions subscriptions = new();

    protected override void OnStarted() => subscriptions.Add<MapInitializedEvent>(_ => Place());

    protected override void OnEnabled() => Place();

    protected override void OnDestroyed() => subscriptions.End();

    private void Place() => sunPositioner.SetGeoPosition((float)map.Center.Latitude, (float)map.Center.Longitude);
}
