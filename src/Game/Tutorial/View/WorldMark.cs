namespace Nimbara.Tutorial;

/// <summary>Lies on the screen where something of the world is seen, so that it can be pointed at.</summary>
public sealed class WorldMark : Element
{
    public WorldMark(SceneObject seen) : base("World mark")
    {
        Components.Add(new Canvas { Order = Layers.World });
        Components.Add(new Follow(seen, Place));
        Children.Add(Place);
    }

    public Element Place { get; } = new("Place") { At = Side.BottomLeft, Pivot = Side.Center, Size = new(210) };

    [ExecutionOrder(200)] // After the camera has moved.
    private sealed class Follow(SceneObject seen, Element place) : Component
    {
        protected override void OnLateUpdate()
        {
            place.Active = seen.Exists() && seen.IsActiveInScene && Scenes.Get<GameModeManager>()?.CurrentGameMode is GameMode.MAP;
            if (place.Active && Camera.Main?.ToScreen(seen.Position) is { } point)
                place.Position = Canvas.ToWorld(point.AsVector2());
        }
    }
}
