namespace Nimbara.Game.Tests.AR;

public sealed class SkyDebugTests : IDisposable
{
    private readonly GameHarness game = GameHarness.Playing();
    private readonly SkyOcclusionDebugUI overlay;

    public SkyDebugTests()
    {
        game.Player.Phone.Permissions.Decide(Permissions.Camera, PermissionAnswer.Granted);
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.AR));
        game.Player.Pass(1);
        overlay = Scenes.Get<SkyOcclusionDebugUI>(includeInactive: true)!;
        Assert.False(overlay.Owner.Active);
        overlay.ToggleDebugUI();
        game.Player.Pass(1.1);
    }

    private static SkyOcclusionManager Sky => Scenes.Get<SkyOcclusionManager>()!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheImagesStayAndTheLastMenuLeadsOut()
    {
        Assert.Contains("Occlusion Debug UI Avg FPS: 60 - Min FPS: 60 - Max FPS: 60", game.Player.Read());
        Open("Camera Config");
        game.Player.Tap("Debug Camera");
        Open("Occlusion Profile");
        Assert.True(game.Player.Sees("Camera Feed"));
        Open("Disable Debug UI");
        Assert.False(overlay.Owner.Active);
        Assert.Equal(0, overlay.DebugDropdown.Value);
    }

    [Fact]
    public void ManualKeepsTheProfileAndShowsItsColours()
    {
        Open("Occlusion Profile");
        var profiles = overlay.DebugMenus[1].GetAllInChildren<DropDown>()[0];
        profiles.Value = 1;
        var chosen = Sky.CurrentOcclusionProfile;
        Assert.Same(Sky.OcclusionProfiles[1], chosen);
        Assert.False(Scenes.Get<ColourSource>()!.Controls[0].Active);
        profiles.Value = profiles.Options.Count - 1;
        Assert.Same(chosen, Sky.CurrentOcclusionProfile);
        Assert.True(Scenes.Get<ColourSource>()!.Controls[0].Active);
    }

    [Fact]
    public void AnotherPictureTakesThePlaceOfTheCamera()
    {
        Open("Camera Config");
        var source = overlay.DebugMenus[0].GetInChildren<DropDown>()!;
        source.Value = 1;
        var chart = Sky.GetLatestCameraFrame();
        game.Player.Pass(0.5);
        Assert.Same(chart, Sky.GetLatestCameraFrame());
        source.Value = 0;
        game.Player.Until(() => Sky.GetLatestCameraFrame() != chart);
    }

    private void Open(string menu)
    {
        overlay.DebugDropdown.Value = overlay.DebugDropdown.Options.IndexOf(menu);
        game.Player.Frame(2);
    }
}
