namespace Nimbara.Game.Tests.Maps;

/// <summary>What can be put on the map, and how it behaves in other views.</summary>
public sealed class DisplayTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly Map map = new();
    private readonly SceneObject thing = new("Thing");

    public DisplayTests()
    {
        EventManager.ClearAllEvents();
        Scenes.Spawn(new SceneObject("Map") { Components = { map } });
        map.MoveTo(new GeoCoordinate(45, 7), Map.NearestZoom);
        Scenes.Spawn(thing);
    }

    public void Dispose()
    {
        EventManager.ClearAllEvents();
        player.Dispose();
    }

    [Theory]
    [InlineData(false, 0, -0.6f, 0.8f)]
    [InlineData(true, 0, -0.6f, -0.8f)]
    public void ASignTurnsToTheCamera(bool staysUpright, float east, float up, float north)
    {
        thing.Position = new Vector3(0, 30, 0);
        thing.Add(new MapEntityBillboard { IsVerticalRotationOnly = staysUpright });
        // 53.13 degrees down from the vertical: a triangle of 3, 4 and 5.
        Scenes.Spawn(new SceneObject("Eye") { Tags = { Camera.MainTag }, LocalPosition = new(0, 90, -40), LocalAngles = new(36.87f, 0, 0), Components = { new Camera() } });
        player.Frame();
        Assert.Equal(0, Vector3.Distance(new(east, up, north), thing.Forward), 0.001f);
    }

    [Fact]
    public void NearAndFarThingsTakeTurns()
    {
        var (near, far) = (thing.AddChild(new SceneObject { Active = false }), thing.AddChild(new SceneObject()));
        var config = MapConfiguration.Current;
        (config.MinZoom, config.MaxZoom) = (3, 15);
        thing.Add(new MapZoomSwitch { ObjectsToEnable = { near }, ObjectsToDisable = { far } });
        player.Frame();
        var seen = new[] { 8.9f, 9, 15, 9, 8.9f }.Select(zoom =>
        {
            map.MoveTo(map.Center, zoom);
            return near.Active ? far.Active ? "both" : "near" : far.Active ? "far" : "none";
        });
        Assert.Equal(["far", "near", "near", "near", "far"], seen);
    }

    [Fact]
    public void AFlightPathStaysOverItsPlaceOnTheMapOnly()
    {
        thing.Position = new Vector3(10, 20, 0);
        thing.Add(new MappedPath());
        thing.Add(new MapARModeTransformScaler());
        EventManager.TriggerEvent(new MapInitializedEvent());
        player.Frame();
        Walk();
        var moved = thing.Position;
        Assert.InRange(moved.X, -100, 0);
        Assert.Equal(20, moved.Y);

        Look(GameMode.AR, RenderMode.AR);
        Walk();
        Assert.Equal((moved, new Vector3(12)), (thing.Position, thing.LocalScale));
        Look(GameMode.DRONE, RenderMode.DRONE);
        Assert.Equal((moved, Vector3.One), (thing.Position, thing.LocalScale));
        Look(GameMode.MAP, RenderMode.MAP);
        Assert.Equal(2 * moved.X - 10, thing.Position.X, 0.1f);

        void Walk()
        {
            map.MoveTo(map.Center with { Longitude = map.Center.Longitude + 0.01 }, map.Zoom);
            EventManager.TriggerEvent(new MapMovementEvent(map, map.Center, map.Zoom));
        }

        static void Look(GameMode mode, RenderMode view)
        {
            EventManager.TriggerEvent(new RequestRenderModeChangeEvent(view, RenderModeChangeSource.BUTTON));
            EventManager.TriggerEvent(new CoreChangeGameModeEvent(mode));
        }
    }

    [Fact]
    public void APinVanishesInTheHazeTogetherWithItsSign()
    {
        var boxes = new Pin("icons/place_unknown", Color.White).Components.OfType<Renderer>().Select(static part => part.Mesh!.Bounds).ToList();
        Assert.Equal(2, boxes.Count);
        Assert.InRange(Vector3.Distance(boxes[0].Low, boxes[1].Low), 0, 0.1f);
        Assert.InRange(Vector3.Distance(boxes[0].High, boxes[1].High), 0, 0.1f);
    }

    [Fact]
    public void CompassesTurnWithThePhone()
    {
        var compass = new FilteredCompassProvider();
        var (onScreen, withCamera) = (new Element { Components = { new CompassUI(compass) } }, new Element());
        player.Phone.Location.Heading = 90;
        thing.Add(compass);
        thing.Add(new CompassTransform());
        withCamera.Add(new CameraCompassUI(thing));
        Scenes.Spawn(new Element { Components = { new Canvas() }, Children = { onScreen, withCamera } });
        player.Frame(2);
        Assert.Equal((90, -90), (MathF.Round(onScreen.Angle), MathF.Round(withCamera.Angle)));
    }
}
