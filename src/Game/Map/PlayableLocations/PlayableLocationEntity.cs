namespace Trelvane.Maps.PlayableLocations;

/// <summary>A point of interest on the map. Can be tapped, and shows what the player has put there.</summary>
public sealed class PlayableLocationEntity : MapEntity
{
    private Map? standsOn;
    private RenderMode renderMode;

    /// <summary>Null once it is gone.</summary>
    public PlayableLocation? playableLocation { get; private set; }

    public PlayableLocationEntityUI? LocationEntityUI { get; set; }

    /// <summary>What a tap must hit.</summary>
    public required Collider HitCollider { get; init; }

    public required SceneObject ModelContainer { get; init; }

    public void Init(Map map, PlayableLocation location)
    {
        (playableLocation, standsOn) = (location, map);
        LatLong = new GeoCoordinate(location.lat, location.lng);
        Stand();
    }

    public void SpawnModel(SceneObject model) => ModelContainer.AddChild(model);

    public void RemoveModel()
    {
        foreach (var model in ModelContainer.Children.ToArray())
            model.Destroy();
    }

    /// <summary>Destroys its object, too.</summary>
    public new void Destroy()
    {
        playableLocation = null;
        LocationEntityUI?.Owner.Destroy();
        Owner.Destroy();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        InputManager.OnObjectSelected += OnObjectSelected;
        EventManager.SubscribeEventListener<RequestRenderModeChangeEvent>(OnChangeGameMode);
        EventManager.SubscribeEventListener<ActiveMapChangedEvent>(OnActiveMapChanged);
        // It may have changed while the place was hidden.
        standsOn = Scenes.Get<TrelvaneMapManager>()?.ActiveMap ?? standsOn;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        InputManager.OnObjectSelected -= OnObjectSelected;
        EventManager.UnsubscribeEventListener<RequestRenderModeChangeEvent>(OnChangeGameMode);
        EventManager.UnsubscribeEventListener<ActiveMapChangedEvent>(OnActiveMapChanged);
    }

    /// <summary>The map moves under the player, and the place with it.</summary>
    protected override void OnLateUpdate()
    {
        if (renderMode != RenderMode.AR)
            Stand();
    }

    protected override void OnMapMovementEvent(MapMovementEvent evt) => standsOn = evt.ActiveMap;

    private void OnActiveMapChanged(ActiveMapChangedEvent evt) => standsOn = evt.NewActiveMap;

    private void Stand()
    {
        if (standsOn is not null)
            Owner.Position = standsOn.ToWorld(LatLong);
    }

    private void OnChangeGameMode(RequestRenderModeChangeEvent evt) => renderMode = evt.RequestedMode;

    private void OnObjectSelected(RayHit hit, Ray ray)
    {
        if (hit.Collider != HitCollider)
            return;
        Log.Info("Playable location entity selected.");
        EventManager.TriggerEvent(new PlayableLocationEntitySelectedEvent(this));
    }
}
