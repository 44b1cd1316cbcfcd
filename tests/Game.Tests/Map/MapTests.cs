namespace Nimbara.Game.Tests.Maps;

public sealed class MapTests : IDisposable
{
    private const double Latitude = 51.5;
    private const double Longitude = -0.12;

    private readonly MapPlayer game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void FollowsThePhoneFromCellToCell()
    {
        game.Hear<MapInitializedEvent>(static _ => "open");
        game.Hear<MapS2CellChangedEvent>(static e => string.Join(",", e.S2Cells.Select(static cell => cell.S2Level)));
        game.Hear<MapInitializedPlayerLocationEvent>(static _ => "found");

        game.Open();
        game.GoTo(Latitude + 0.0001, Longitude);
        game.GoTo(Latitude, Longitude + 0.01);
        game.GoTo(Latitude, Longitude + 1);

        // The cells come while the map still tells that it is open.
        Assert.Equal(["11,12,13,14", "found", "open", "12,13,14", "11,12,13,14"], game.Heard);
    }

    [Fact]
    public void SlidesTheLandUnderThePlayer()
    {
        game.Open();
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MAP));
        var place = new GeoCoordinate(Latitude + 0.001, Longitude);
        Assert.True(game.Map.ToWorld(place).Z > 10);
        Assert.True(game.Map.ToWorld(new GeoCoordinate(Latitude, Longitude + 0.001)).X > 5);

        game.GoTo(place.Latitude, place.Longitude);
        game.Player.Pass(10);

        Assert.True(game.Map.ToWorld(place).Length() < 0.1f);
        Assert.Equal(Vector2.Zero, PlayerMapAvatar.Instance!.FlatPosition);
    }

    [Theory]
    [InlineData(51.5, -0.12)]
    [InlineData(-84, 179.9999)]
    [InlineData(84.9, -179.9999)]
    public void FindsThePlaceUnderAPoint(double latitude, double longitude)
    {
        game.Map.MoveTo(new GeoCoordinate(latitude, longitude), 15);
        var point = new Vector3(60, 0, -80);

        var place = game.Map.ToGeo(point);

        Assert.InRange(place.Longitude, -180, 180);
        Assert.True(Vector3.Distance(point, game.Map.ToWorld(place)) < 0.01f);
    }

    [Fact]
    public void StandsStillWhileItIsFrozen()
    {
        game.Open();
        game.Hear<MapMovementEvent>(static _ => "moved");

        EventManager.TriggerEvent(new MapFreezeEvent(true));
        game.GoTo(Latitude + 1, Longitude);
        game.Player.Pass(3);
        Assert.Empty(game.Heard);
        Assert.Equal(Latitude, game.Map.Center.Latitude, 6);

        EventManager.TriggerEvent(new MapFreezeEvent(false));
        game.Player.Pass(1.1);
        Assert.NotEmpty(game.Heard);
    }

    [Fact]
    public void KeepsAPlayerWhoWasPutElsewhere()
    {
        game.Open();
        var elsewhere = new GeoCoordinate(-34.932, -56.532);

        game.Manager.SpoofLocation(elsewhere);
        game.GoTo(Latitude + 0.01, Longitude);
        game.Player.Pass(5);

        Assert.Equal(0, MapUtil.MeasureDistance(elsewhere, game.Map.Center));
    }

    [Fact]
    public void ArrivesAtOnceWhereNobodyCouldWalk()
    {
        game.Open();
        foreach (var place in new GeoCoordinate[] { new(2.8, 179.9999), new(2.8, -179.9999), new(-34.9, -56.5) })
        {
            game.GoTo(place.Latitude, place.Longitude);
            game.Player.Frame(2);
            Assert.Equal(place.Longitude, game.Map.Center.Longitude, 3);
        }

        game.Player.Phone.Location.MoveTo(double.NaN, double.PositiveInfinity);
        game.Player.Pass(2);
        Assert.True(game.Map.Center.IsOnMap);
    }

    /// <summary>Nobody has described that cell, and it is told before the map is there.</summary>
    [Fact]
    public void HasPlacesWhereverItArrives()
    {
        game.Open();
        game.GoTo(45, 7);
        game.Player.Frame(2);

        Assert.Contains(game.World.Get<PlayableLocationManager>()!.PlayableLocationEntities,
            entity => MapUtil.MeasureDistance(game.Map.Center, entity.LatLong) < 2000);
    }

    [Fact]
    public void ComesNearerWhenThePlayerMay()
    {
        var view = game.World.Get<MapCameraInputView>()!;
        var (eye, poses) = (game.World.Camera.Owner, view.DataConfig.InputConfig);
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MAP));
        eye.Active = true;
        game.Open();
        EventManager.TriggerEvent(new AnimateOrbitZoomEvent(1.7f, 0.5f, lockZoom: true));
        game.Player.Pass(1);
        Assert.Equal(poses.OrbitPosFar, eye.LocalPosition);

        game.Player.Wheel(new(500, 1200), 20);
        Assert.Equal(poses.OrbitPosFar, eye.LocalPosition);

        EventManager.TriggerEvent(new LockOrbitZoomFeatureEvent(false));
        game.Player.Wheel(new(500, 1200), 20);
        Assert.Equal(poses.OrbitPosNear, eye.LocalPosition);
        Assert.Equal(poses.OrbitRotNear, eye.LocalAngles.X, 3);

        // Whoever turns the pages of a list over the map does not mean the map.
        Scenes.Spawn(new Element("List") { Margin = 0, Tags = { InputManager.UICanvasTag }, Components = { new Canvas(), new Shape { TakesTouches = true } } });
        game.Player.Wheel(new(500, 1200), -20);
        Assert.Equal(poses.OrbitPosNear, eye.LocalPosition);
    }

    [Fact]
    public void MovesTheCameraRigAndTellsWhenItIsThere()
    {
        var rig = Scenes.Get<CameraRig>()!.Owner;
        game.Player.Frame(2);
        game.Heard.Clear();

        EventManager.TriggerEvent(new MoveCameraRigEvent(new Vector3(30, 8, 40), isAnimated: true, duration: 0.2f, () => game.Heard.Add("there")));
        Assert.Empty(game.Heard);
        game.Player.Pass(0.4);

        Assert.Equal(new Vector3(30, 0, 40), rig.Position);
        Assert.Equal(["there"], game.Heard);
    }
}
