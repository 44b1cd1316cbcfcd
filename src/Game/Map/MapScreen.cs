namespace Nimbara.Maps;

/// <summary>What lies over the map while the player walks.</summary>
public sealed class MapScreen : Element
{
    public MapScreen(MapWorld world) : base("Map")
    {
        Tags.Add(InputManager.UICanvasTag);
        Components.Add(new Canvas { Order = Layers.World });
        Components.Add(new GameModeView(GameMode.MAP));
        Components.Add(new WorldView(world.Views, RenderMode.MAP, world.Camera.Owner));
        Children.Add(new RoundButton("icons/merge", "Merge", ButtonTone.Yellow)
        {
            At = Side.BottomRight, Offset = new(-48, 54), Radius = 74, Clicked = { new GameModeEventTrigger(GameMode.MERGE).TriggerEvent },
        });
    }
}
