namespace Nimbara.Rendering;

/// <summary>Shows light, land and sky for the time of day at the player's location.</summary>
public sealed class DynamicEnvironmentView(DynamicEnvironmentModel model, Map map) : View
{
    private readonly DynamicEnvironmentController controller = new();
    private readonly Subscriptions subscriptions = new();
    private bool isLocationFound;

    public List<SceneFogManager> FogManagers { get; init; } = [];

    /// <summary>Hours added to the clock.</summary>
    public float TimeOffset { get; set; }

    public TimeOfDay CurrentTimeOfDay => controller.TimeOfDay;

    internal void Show(DynamicEnvironmentConfig from, DynamicEnvironmentConfig to, float amount)
    {
        DynamicEnvironmentConfig.Show(from, to, amount);
        foreach (var fog in FogManagers)
            fog.FogColour = DynamicEnvironmentConfig.MixAir(from.FogColour, to.FogColour, amount);
    }

    protected override void OnCreated()
    {
        controller.Initialize(model);
        controller.BindView(this);
        subscriptions.Add<MapInitializedEvent>(_ => controller.UpdateSun(map.Center));
        // Not the map's centre, which only starts to move to the new place now.
        subscriptions.Add<MapMovementEvent>(e => controller.UpdateSun(e.GeoCoordinate));
        subscriptions.Add<MapInitializedPlayerLocationEvent>(_ => isLocationFound = true);
    }

    protected override void OnLateUpdate()
    {
        if (isLocationFound)
            controller.UpdateEnvironment(TimeOffset);
    }

    protected override void OnDestroyed() => subscriptions.End();
}
