namespace Nimbara.Maps;

/// <summary>The game's own map manager: knows the drone's map, and what is configured from afar.</summary>
public sealed class MapManager(Map mainModeMap, Map droneModeMap) : TrelvaneMapManager(mainModeMap)
{
    private readonly Subscriptions subscriptions = new();

    /// <summary>Null where developers have no panel.</summary>
    public LocationSpooferView? LocationSpoofer { get; init; }

    public required MapCameraInputView CameraInputView { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        subscriptions.Add<CoreChangeGameModeEvent>(OnChangeGameMode);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (ConfigService.Read<MapCameraInputConfig>(ConfigKey.Map_CameraInputConfig) is { IsOverrideEnabled: true } input)
            CameraInputView.DataConfig.InputConfig = input;
        if (ConfigService.Read<RadarPingConfig>(ConfigKey.Map_RadarPingConfig) is { } radar)
            PlayerAvatar.RadarPingConfig = radar;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        subscriptions.End();
    }

    /// <summary>Without the location there is no game; the start asks for it.</summary>
    protected override void OnFocusChanged(bool focused)
    {
        if (focused && !(Device.Location.IsSwitchedOn && Device.Permissions.Has(Permissions.FineLocation)))
            SceneLoader.ResetApplication(0);
    }

    protected override void OnInitLocationSpoofer() => LocationSpoofer?.Initialise(this, LocationSpooferModel.Configured());

    protected override void OnMapInitialized(MapInitializedEvent evt)
    {
        if (SpoofedStart.Take() is { } place)
            SpoofLocation(place);
        else
            FollowDevice();
        EventManager.TriggerEvent(new MapInitializedPlayerLocationEvent());
    }

    private void OnChangeGameMode(CoreChangeGameModeEvent evt)
    {
        if (evt.GameMode == GameMode.DRONE)
            SetActiveMap(droneModeMap);
        else if (evt.GameMode == GameMode.MAP)
            SetActiveMap(Map);
        Log.Info($"{TrelvaneMapsModule.LOG_TAG}: Active Map changed to <b>{evt.GameMode}</b>");
    }
}
