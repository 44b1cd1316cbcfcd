namespace Nimbara.Game.Tests.Startup;

public sealed class SceneLoaderTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly CuriousLoader loader = new();

    public SceneLoaderTests()
    {
        EventManager.ClearAllEvents();
        Scenes.Define([.. new[] { "Start", "Town", "Sea", "Sky", "Curtain", "Fog" }.Select(name => new SceneDefinition(name, () => [new SceneObject(name)]))]);
        Scenes.Spawn(new SceneObject { Components = { loader } });
    }

    private static string Loaded => string.Join(" ", Scenes.Loaded.Select(scene => scene.Name).Where(name => name.Length > 0).Order());

    public void Dispose() => player.Dispose();

    [Fact]
    public void AContextLoadsOnlyWhatIsMissingAndUnloadsTheRest()
    {
        loader.LoadSceneContext(new SceneContext("Coast") { MainScene = "Sea", DependentScenes = ["Town"], LoadingScene = "Curtain" });
        player.Frame();
        Assert.Contains("Curtain", Loaded);
        player.Frame(5);
        Assert.Equal("Sea Town", Loaded);
        var town = Scenes.FindObject("Town");

        loader.LoadSceneContext(new SceneContext("Flight") { MainScene = "Sky", DependentScenes = ["Town"] });
        player.Frame(5);
        Assert.Equal("Sky Town", Loaded);
        Assert.Same(town, Scenes.FindObject("Town"));
    }

    [Fact]
    public void TheLoadingSceneGoesAlsoWhenNothingIsToBeLoaded()
    {
        var context = new SceneContext("Coast") { MainScene = "Sea", LoadingScene = "Curtain" };
        loader.LoadSceneContext(context);
        player.Frame(5);
        loader.LoadSceneContext(context);
        player.Frame(5);
        Assert.Equal("Sea", Loaded);
    }

    [Fact]
    public void ASecondContextTakesTheFirstOnesPlaceWhileItLoads()
    {
        loader.LoadSceneContext(new SceneContext("Coast") { MainScene = "Sea", LoadingScene = "Curtain" });
        loader.LoadSceneContext(new SceneContext("Flight") { MainScene = "Sky", LoadingScene = "Fog" });
        player.Frame(8);
        Assert.Equal("Sky", Loaded);
        Assert.DoesNotContain(player.LogLines, line => line.Level >= LogLevel.Warning);
    }

    [Fact]
    public void AContextCanKeepItsLoadingSceneUntilItIsTold()
    {
        loader.LoadSceneContext(new SceneContext("Coast") { MainScene = "Sea", LoadingScene = "Curtain", WaitForLoadCompleteEvent = true });
        player.Frame(10);
        Assert.Equal("Curtain Sea", Loaded);

        EventManager.TriggerEvent(new SceneLoadCompleteEvent());
        player.Frame(2);
        Assert.Equal("Sea", Loaded);
    }

    [Fact]
    public void WhatASceneCollectsReachesTheNextOnceThatIsThere()
    {
        var wind = new Wind();
        var source = new Weathercock { Reading = wind };
        var trigger = new SceneLoadTrigger { SceneContext = new SceneContext("Coast") { MainScene = "Sea" }, DataSource = source };
        Scenes.Spawn(new SceneObject { Components = { source, trigger } });

        trigger.TriggerSceneLoad();
        Assert.Empty(loader.Told);
        player.Frame(5);
        Assert.Equal([("Sea", wind)], loader.Told);
    }

    private sealed class Wind : SceneContextDataEvent;

    private sealed class Weathercock : SceneDataSource
    {
        public required Wind Reading { get; init; }

        public override SceneContextDataEvent GatherSceneContextData() => Reading;
    }

    private sealed class CuriousLoader : SceneLoader
    {
        public List<(string Loaded, SceneContextDataEvent? Data)> Told { get; } = [];

        protected override void LoadPayloadDataOnSceneLoad()
        {
            Told.Add((SceneLoaderTests.Loaded, SceneContextData));
            base.LoadPayloadDataOnSceneLoad();
        }
    }
}
