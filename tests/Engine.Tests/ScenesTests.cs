namespace Nimbara.Engine.Tests;

public sealed class ScenesTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly List<string> told = [];

    public ScenesTests() => Scenes.Define(
        new("Start", () => [Root("start")]),
        new("Map", () => [Root("map"), Root("clouds")]),
        new("Broken", () => throw new FormatException("no such scene file")));

    public void Dispose() => player.Dispose();

    [Fact]
    public void LoadingEndsInALaterFrameAfterTheCreatedHooksAndBeforeAnyStart()
    {
        var load = Scenes.Load("Map");
        Assert.Null(Scenes.Find("Map"));
        player.Frame();
        Assert.True(load.IsCompletedSuccessfully);
        Assert.Equal(
            ["map created", "clouds created", "map enabled", "clouds enabled", "map started", "clouds started", "map update", "clouds update"], told[..8]);
        Assert.Equal((true, 1, "Map"), (load.Result!.IsLoaded, load.Result.Index, load.Result.Name));
        Assert.NotSame(load.Result, Scenes.Active);
    }

    [Fact]
    public void OneSceneInPlaceOfAllLeavesOnlyWhatLasts()
    {
        var before = Scenes.Spawn(Root("before"));
        Scenes.Lasting.Add(Root("lasting"));
        Scenes.Load("Map");
        player.Frame();
        told.Clear();
        before.Get<Teller>()!.At["destroyed"] = () => Scenes.Spawn(Root("last words"));

        var load = Scenes.LoadAlone(0);
        player.Frame();
        Assert.Equal(["Start"], Scenes.Loaded.Select(scene => scene.Name));
        Assert.Same(load.Result, Scenes.Active);
        Assert.True(told.IndexOf("clouds destroyed") < told.IndexOf("start created"));
        Assert.Equal(["start", "last words", "lasting"], Scenes.GetAll<Teller>().Select(teller => teller.Owner.Name));
        Assert.DoesNotContain("lasting disabled", told);
    }

    [Fact]
    public void AFailedLoadTellsItsEndAndKeepsWhatIsThere()
    {
        Scenes.Spawn(Root("kept"));
        Task<Scene?>[] loads = [Scenes.LoadAlone(2), Scenes.LoadAlone(7), Scenes.Load("Nowhere"), Scenes.Load("Broken")];
        var unload = Scenes.Unload("Nowhere");
        player.Frame();
        Assert.All(loads, load => Assert.Null(load.Result));
        Assert.True(unload.IsCompletedSuccessfully);
        Assert.Equal(5, player.LogLines.Count(line => line.Level >= LogLevel.Error));
        Assert.NotNull(Scenes.FindObject("kept"));
    }

    [Fact]
    public void UnloadingDestroysTheSceneAloneAndAnotherBecomesActive()
    {
        Scenes.Load("Map");
        Scenes.Load("Start");
        player.Frame();
        Scenes.Active = Scenes.Find("Map")!;
        var map = Scenes.Active;
        Scenes.Unload("Map");
        player.Frame();
        Assert.False(map.IsLoaded);
        Assert.Null(Scenes.Find("Map"));
        Assert.Equal(["start"], Scenes.GetAll<Teller>().Select(teller => teller.Owner.Name));
        Assert.NotNull(Scenes.Spawn(new SceneObject("new")).Scene);
        Assert.True(Scenes.FindObject("new")!.IsActiveInScene);
    }

    [Fact]
    public void WhatIsAddedToASceneThatEndsNeverRunsAndGoesWithIt()
    {
        Scenes.Load("Map");
        player.Frame();
        var map = Scenes.FindObject("map")!;
        var smoke = Root("smoke");
        map.Get<Teller>()!.At["disabled"] = () => map.Scene!.Add(smoke);
        Scenes.Unload("Map");
        player.Frame(2);
        Assert.False(smoke.Exists());
        Assert.DoesNotContain(told, line => line.StartsWith("smoke"));
    }

    private SceneObject Root(string name) => new(name) { Components = { new Teller(told) } };
}
