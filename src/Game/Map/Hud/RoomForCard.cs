namespace Nimbara.Maps;

/// <summary>Hides its element while the card of a place is open, which would cover half of it.</summary>
public sealed class RoomForCard : Component
{
    private readonly Group group = new();
    private PopUpController? popUps;

    protected override void OnCreated() => Owner.Add(group);

    protected override void OnUpdate()
    {
        popUps ??= Scenes.Get<PopUpController>();
        group.Opacity = popUps?.Top is LocationTemplate ? 0 : 1;
    }
}
