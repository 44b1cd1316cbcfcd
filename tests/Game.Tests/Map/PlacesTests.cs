namespace Nimbara.Game.Tests.Maps;

/// <summary>Which points of interest come on the map, and when they go.</summary>
public sealed class PlacesTests : IDisposable
{
    /// <summary>Where the game itself describes nothing.</summary>
    private static readonly GeoCoordinate home = new(45, 7);

    private readonly HeadlessPlayer player = new();
    private readonly Map map = new();
    private readonly Shelf shelf = new();
    private readonly PlayableLocationManager places;

    public PlacesTests()
    {
        EventManager.ClearAllEvents();
        places = new PlayableLocationManager(map)
        {
            Repository = shelf, POI_FALLBACK_DENSITY = 0,
            PlayableLocPrefab = static () =>
            {
                var collider = new SphereCollider();
                var entity = new PlayableLocationEntity { HitCollider = collider, ModelContainer = new SceneObject() };
                _ = new SceneObject("Place") { Components = { collider, entity } };
                return entity;
            },
        };
        Scenes.Spawn(new SceneObject("Map") { Components = { map, shelf, places } });
        map.MoveTo(home, 15);
    }

    private static ulong Home => S2CellUtil.GetCellId(home, 11);

    private IEnumerable<string> Names => places.PlayableLocationEntities.Select(static entity => entity.playableLocation!.name);

    public void Dispose()
    {
        EventManager.ClearAllEvents();
        player.Dispose();
    }

    [Fact]
    public void ShowsTheFirstThreeOfEachCellAround()
    {
        shelf.Put(Home, "a", "b", "c", "d", "e");
        shelf.Put(Neighbour, "f");

        Enter(Home);

        Assert.Equal(["a", "b", "c", "f"], Names);
    }

    [Fact]
    public void ComesAndGoesWithThePlayer()
    {
        shelf.Put(Home, "a");
        Enter(Home);
        Enter(Neighbour);
        Assert.Equal(["a"], Names);

        Enter(S2CellUtil.GetCellId(new GeoCoordinate(40, 10), 11));
        Assert.Empty(Names);

        Enter(Home);
        Assert.Equal(["a"], Names);
    }

    [Fact]
    public void HasNothingTwiceWhenThePlayerIsQuickerThanTheNetwork()
    {
        shelf.Put(Home, "a", "b");
        shelf.Waits = true;
        Tell(Home);
        Tell(Neighbour);
        Tell(Home);

        shelf.Waits = false;
        player.Pass(1);

        Assert.Equal(["a", "b"], Names);
    }

    [Fact]
    public void AsksAgainAfterABadConnectionButNotForWhatDoesNotExist()
    {
        shelf.Put(Home, "a");
        shelf.IsBroken = true;
        Enter(Home);
        Assert.Empty(Names);

        shelf.IsBroken = false;
        Enter(Neighbour);
        Assert.Equal(["a"], Names);

        shelf.Asked.Clear();
        Enter(Home);
        Assert.DoesNotContain(Neighbour, shelf.Asked);
    }

    [Fact]
    public void LeavesOutPointsThatLieNowhere()
    {
        shelf.Texts[Home] = """
            {"pos": {"x": 1, "y": 1}, "playableLocations": [{"name": "a", "lat": 999, "lng": 0}, {"name": "b", "lat": 51.5, "lng": -0.12}]}
            """;

        Enter(Home);

        Assert.Equal(["b"], Names);
        Assert.Contains(player.LogLines, static line => line.Text.Contains("lies nowhere", StringComparison.Ordinal));
    }

    [Fact]
    public void LetsParksStepInWhereNobodyHasDescribedTheLand()
    {
        var (near, far) = (MapPlace.FindOutdoors(home, 30).Take(3), MapPlace.FindOutdoors(home, 30).Last());

        Assert.All(near, place => Assert.True(MapUtil.MeasureDistance(home, place.Place) < MapUtil.MeasureDistance(home, far.Place)));
        Assert.Empty(MapPlace.FindOutdoors(home, 0));
    }

    private static ulong Neighbour => S2CellUtil.GetNeighbourCells(Home, 11)[0];

    private void Enter(ulong cell)
    {
        Tell(cell);
        player.Pass(0.5);
    }

    private static void Tell(ulong cell) => EventManager.TriggerEvent(new MapS2CellChangedEvent([new S2CellChangedState(11, cell, 0)]));

    /// <summary>Holds cell files, and can be slow or broken.</summary>
    private sealed class Shelf : ARepository
    {
        public Dictionary<ulong, string> Texts { get; } = [];

        public List<ulong> Asked { get; } = [];

        public bool Waits { get; set; }

        public bool IsBroken { get; set; }

        public void Put(ulong cell, params string[] names) => Texts[cell] = new DirectJsonSerializer().SerializeToString(new PlayableLocationCell
        {
            s2cellid = cell,
            playableLocations = [.. names.Select((name, index) => new PlayableLocation { name = name, lat = 50 + index, lng = name[0], s2id = cell })],
        });

        public override async Task<string> FetchTextAsync(string resourceId)
        {
            var cell = ulong.Parse(Path.GetFileNameWithoutExtension(resourceId));
            Asked.Add(cell);
            do
                await Task.Yield();
            while (Waits);
            return IsBroken ? throw new IOException("[503]") : Texts.TryGetValue(cell, out var text) ? text : throw new FileNotFoundException("[404]");
        }

        public override Task FetchIntoStreamAsync(string resourceId, Stream outputStream) => throw new NotSupportedException();
    }
}

public sealed class PublishedPlacesTests
{
    [Fact]
    public void PublishedCellsComeFirstAndThoseOfTheGameStandIn()
    {
        var network = new Network();
        using var game = new GameHarness(new HeadlessOptions { Network = network });
        MapConfiguration.Current.PlacesBucket = "places";
        game.Player.Phone.Permissions.Decide(Permissions.FineLocation, PermissionAnswer.Granted);
        game.Start();
        game.EnterMainScene();
        game.Player.Until(static () => Scenes.Get<PlayableLocationManager>()!.PlayableLocationEntities.Count > 0);
        Assert.Contains($"https://storage.googleapis.com/places/{S2CellUtil.GetCellId(51.5, -0.12, 11)}.json", network.Asked);
    }

    /// <summary>Knows nothing.</summary>
    private sealed class Network : HttpMessageHandler
    {
        public System.Collections.Concurrent.ConcurrentBag<string> Asked { get; } = [];

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            Asked.Add(request.RequestUri!.ToString());
            return Task.FromResult(new HttpResponseMessage(System.Net.HttpStatusCode.NotFound));
        }
    }
}
