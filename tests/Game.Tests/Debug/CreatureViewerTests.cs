namespace Nimbara.Game.Tests.Debug;

public sealed class CreatureViewerTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly DebugCreatureViewer viewer;

    public CreatureViewerTests()
    {
        foreach (var root in CreatureViewerScene.Build())
            Scenes.Spawn(root);
        player.Frame();
        viewer = Scenes.Get<DebugCreatureViewer>()!;
        player.Until(() => viewer.IsCreatureSpawned);
        player.Frame(2);
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void AnotherSpeciesTakesThePlaceOfTheFirst()
    {
        var before = viewer.SpawnRoot.Children[0];
        viewer.CreatureDropdown.Value = 2;
        player.Frame();
        Assert.False(viewer.IsCreatureSpawned);
        player.Until(() => viewer.IsCreatureSpawned);
        Assert.NotSame(before, Assert.Single(viewer.SpawnRoot.Children));
        Assert.Equal(viewer.CreatureCollection.List[2].CreatureID, viewer.SpawnRoot.GetInChildren<CreatureView>()!.CreatureType);
        Assert.False(viewer.LoadingOverlay.Active);
    }

    [Fact]
    public void FingersTurnItAndBringItNearer()
    {
        var (upright, sky) = (viewer.SpawnRoot.LocalRotation, new Vector2(540, 1800));
        player.Press(sky);
        player.Frame();
        player.MoveTo(sky + new Vector2(0, 100));
        player.Frame();
        player.Release();
        player.Frame();
        var turned = 2 * MathF.Acos(Math.Abs(Quaternion.Dot(upright, viewer.SpawnRoot.LocalRotation))) * 180 / MathF.PI;
        Assert.Equal(100 * Canvas.ScreenSize.X / 1080 * viewer.DragSensitivity / 10, turned, 0.2);

        var away = viewer.Offset;
        player.Press(sky - new Vector2(100, 0));
        player.Press(sky + new Vector2(100, 0), 1);
        player.Frame();
        player.MoveTo(sky + new Vector2(300, 0), 1);
        player.Frame();
        Assert.Equal(away * (1 - 200 * Canvas.ScreenSize.X / 1080 / 1000), viewer.Offset, 0.01);
    }

    [Fact]
    public void EachModeHasItsPanelAndTheLastHasNone()
    {
        SceneObject[] panels = [viewer.MaterialDebugUI.Owner, viewer.SkyboxDebugUI.Owner, viewer.PostProcessDebugUI.Owner];
        Assert.NotEmpty(viewer.MaterialDebugUI.UIElementRoot.Children);
        foreach (var mode in Enum.GetValues<CreatureViewerUIMode>())
        {
            viewer.ModeDropdown.Value = (int)mode;
            player.Frame();
            Assert.Equal([mode is CreatureViewerUIMode.EntityMaterial, mode is CreatureViewerUIMode.SkyboxSelection, mode is CreatureViewerUIMode.PostProcessing], panels.Select(static panel => panel.Active));
        }
    }

    [Fact]
    public void ASkyIsLoadedAndTakenAwayAgain()
    {
        viewer.ModeDropdown.Value = (int)CreatureViewerUIMode.SkyboxSelection;
        player.Frame(2);
        player.Tap("Load XR");
        player.Frame();
        Assert.True(viewer.LoadingOverlay.Active);
        player.Until(() => player.Sees("Show"));
        Assert.False(viewer.LoadingOverlay.Active);
        Assert.NotNull(viewer.SkyboxDebugUI.Skybox.SkyCubemap);
        player.Tap("Show AR");
        Assert.False(viewer.SkyboxDebugUI.Skybox.Owner.Active);
    }

    [Fact]
    public void TargetsAreMarkedOnce()
    {
        player.Tap("Show targets");
        player.Frame(2);
        player.Tap("Show targets");
        player.Frame(3);
        var places = viewer.ResearchModel.creatureResearchTargets.Find(places => places.CreatureType == viewer.CreatureCollection.List[0].CreatureID)!;
        Assert.Equal(places.Length, viewer.SpawnRoot.GetAllInChildren<SphereCollider>().Count(static marker => marker.Owner.Name == "Target marker"));
    }
}
