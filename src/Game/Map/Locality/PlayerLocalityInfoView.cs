namespace Nimbara.Maps.Geocode;

/// <summary>Asks for the name of the player's surroundings now and then, while the map moves.</summary>
public sealed class PlayerLocalityInfoView(PlayerLocalityInfoModel model) : View
{
    private readonly PlayerLocalityInfoController controller = new();
    private float updateTimer;

    protected override void OnCreated()
    {
        controller.Initialize(model);
        controller.BindView(this);
    }

    protected override void OnEnabled()
    {
        updateTimer = model.LocalityInfoUpdateRate + 1;
        EventManager.SubscribeEventListener<MapMovementEvent>(OnMapMovementEvent);
    }

    protected override void OnDisabled() => EventManager.UnsubscribeEventListener<MapMovementEvent>(OnMapMovementEvent);

    protected override void OnUpdate() => updateTimer += Clock.Delta;

    private void OnMapMovementEvent(MapMovementEvent evt)
    {
        if (updateTimer <= model.LocalityInfoUpdateRate)
            return;
        updateTimer = 0;
        controller.RefreshLocalGeocodeInfo(evt.GeoCoordinate);
    }
}
