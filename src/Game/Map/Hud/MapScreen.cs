namespace Nimbara.Maps;

/// <summary>The interface over the map.</summary>
public sealed class MapScreen : Element
{
    public MapScreen(MapWorld world) : base("Map")
    {
        var group = new Group();
        Tags.Add(InputManager.UICanvasTag);
        Components.Add(new Canvas { Order = Layers.World });
        Components.Add(group);
        Components.Add(new ToggleUIVisibility(group));
        Components.Add(new GameModeView(GameMode.MAP));
        Components.Add(new WorldView(world.Views, RenderMode.MAP, world.Camera.Owner));
        Components.Add(new MapSound(world.Map, world.Hours));
        Children.Add(
        [
            world.Labels,
            new MissionBar { At = Side.BottomLeft, Offset = new(32, 272) },
            new OfferButton { At = Side.BottomRight, Offset = new(-32, 432) },
            // Beside the mission, because the places that the player can reach are above it.
            new SideObjectiveCard { At = Side.BottomRight, Offset = new(-32, 272) },
            new Element("Lower corner")
            {
                At = Side.BottomRight, Offset = new(-32, 660), Size = new(124), Components = { new RoomForCard() },
                Children =
                {
                    new RoundButton("icons/camera", "Camera")
                    {
                        Radius = 62, Clicked = { new GameModeEventTrigger(GameMode.AR).TriggerEvent },
                        Components = { new UpgradeHandlerUI(UpgradeId.UNLOCK_AR_MODE) { IsHidden = true } },
                    },
                },
            },
            new MapCompass { At = Side.TopRight, Offset = new(-32, -476) },
            world.Spoofer,
        ]);
    }
}
