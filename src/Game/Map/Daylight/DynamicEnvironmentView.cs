namespace Nimbara.Rendering;

/// <summary>Light, land and sky in the hour of the place where the player is.</summary>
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
            fog.FogColour = Color.Mix(from.FogColour, to.FogColour, amount);
    }

    protected override void OnCreated()
    {
        controller.Initialize(model);
        controller.BindView(this);
        subscriptions.Add<MapInitializedEvent>(_ => controller.UpdateSun(map.Center));
        // The map's centre is no use here: it only begins to move to the new place.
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
