namespace Nimbara.Game.Tests.Maps;

/// <summary>The map and whoever stands on it, without the rest of the game.</summary>
internal sealed class MapPlayer : IDisposable
{
    public MapPlayer(HeadlessOptions? options = null, Action? before = null)
    {
        Player = new HeadlessPlayer(options);
        EventManager.ClearAllEvents();
        Player.Phone.Permissions.Decide(Permissions.FineLocation, PermissionAnswer.Granted);
        before?.Invoke();
        Scenes.Spawn(new SceneObject("Fingers") { Components = { new InputManager() } });
        World = Scenes.Spawn(new MapWorld());
    }

    public HeadlessPlayer Player { get; }

    public MapWorld World { get; }

    public Map Map => World.Map;

    public MapManager Manager => World.Get<MapManager>()!;

    public List<string> Heard { get; } = [];

    public void Open() => Player.Until(() => Map.Center != GeoCoordinate.Unknown);

    /// <summary>The phone is somewhere else, and says so.</summary>
    public void GoTo(double latitude, double longitude)
    {
        Player.Phone.Location.MoveTo(latitude, longitude);
        Player.Pass(1.1);
    }

    public void Hear<T>(Func<T, string> tell) where T : class, IEvent => EventManager.SubscribeEventListener<T>(e => Heard.Add(tell(e)));

    public void Dispose()
    {
        EventManager.ClearAllEvents();
        Player.Dispose();
    }
}
