namespace Nimbara.Tutorial;

/// <summary>An invisible element that follows something in the world, so that the tutorial can point at it.</summary>
public sealed class WorldMark : Element
{
    /// <param name="seen">The object in the world.</param>
    /// <param name="height">The height of the mark above the object.</param>
    public WorldMark(SceneObject seen, float height) : base("World mark")
    {
        Components.Add(new Canvas { Order = Layers.World });
        Components.Add(new Follow(seen, height, Place));
        Children.Add(Place);
    }

    public Element Place { get; } = new("Place") { At = Side.BottomLeft, Pivot = Side.Center, Size = new(210) };

    [ExecutionOrder(200)] // After the camera has moved.
    private sealed class Follow(SceneObject seen, float height, Element place) : Component
    {
        // Placed at once, because the tutorial may point at it in the same frame.
        protected override void OnCreated() => Place();

        protected override void OnLateUpdate() => Place();

        private void Place()
        {
            place.Active = seen.Exists() && seen.IsActiveInScene && Scenes.Get<GameModeManager>()?.CurrentGameMode is GameMode.MAP;
            if (place.Active && Camera.Main?.ToScreen(seen.Position + new Vector3(0, height, 0)) is { } point)
                place.Position = Canvas.ToWorld(point.AsVector2());
        }
    }
}
