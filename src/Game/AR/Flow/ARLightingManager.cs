namespace Nimbara.AR;

/// <summary>Lights the giants from where the sun is at the player's location.</summary>
public sealed class ARLightingManager(ARSunPositioner sunPositioner, Map map) : Component
{
    private const string Light = "lightDirection";

    /// <summary>Giants are never lit from below, not even at night.</summary>
    private const float LeastFall = 0.4f;

    private readonly Subscriptions subscriptions = new();

    protected override void OnStarted() => subscriptions.Add<MapInitializedEvent>(_ => Place());

    protected override void OnEnabled() => Place();

    /// <summary>In every frame, because the sun turns with the sky when that is matched to the compass.</summary>
    protected override void OnLateUpdate()
    {
        var light = sunPositioner.Owner.Forward;
        Material.Global.Set(Light, light with { Y = Math.Min(light.Y, -LeastFall) });
    }

    protected override void OnDisabled() => Material.Global.Remove(Light);

    protected override void OnDestroyed() => subscriptions.End();

    private void Place() => sunPositioner.SetGeoPosition((float)map.Center.Latitude, (float)map.Center.Longitude);
}
