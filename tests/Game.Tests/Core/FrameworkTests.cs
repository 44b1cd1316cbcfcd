namespace Nimbara.Game.Tests.Core;

public sealed class FrameworkTests : IDisposable
{
    private readonly HeadlessPlayer player = new();

    public void Dispose()
    {
        EventManager.ClearAllEvents();
        player.Dispose();
    }

    [Fact]
    public void AuthoredInputSettingsReplaceOnlyWhatTheyName()
    {
        var settings = TrelvaneCoreSettings.Instance!.inputSettings;

        Assert.Equal(0.35f, settings.MaximumTapDuration);
        Assert.Equal(8, settings.DragDeadZoneSize);
        Assert.Equal(0.6f, settings.MaxGyroRotationMagnitude);
    }

    [Theory]
    [InlineData(RenderMode.MAP, true, false)]
    [InlineData(RenderMode.AR, false, true)]
    [InlineData(RenderMode.DRONE, false, false)]
    public void ShowsTheViewOfTheModeAndAsksOthersToFollow(RenderMode mode, bool map, bool ar)
    {
        var asked = new List<RenderMode>();
        EventManager.SubscribeEventListener<RequestRenderModeChangeEvent>(e => asked.Add(e.RequestedMode));
        var manager = new TrelvaneWorldManager { MapView = Scenes.Spawn(new SceneObject()), ARView = Scenes.Spawn(new SceneObject()) };
        Scenes.Spawn(new SceneObject { Components = { manager } });

        manager.SetViewMode(mode);

        Assert.Equal((map, ar), (manager.MapView.Active, manager.ARView.Active));
        Assert.Equal([RenderMode.MAP, mode], asked);
        Assert.Equal(mode, TrelvaneWorldManager.CurrentRenderMode);
    }

    [Fact]
    public void TheBuildTellsItsVersion()
    {
        var label = new Label();
        Scenes.Spawn(new Element { Components = { new AgencyDeviceVersionUI { VersionText = label } } });
        player.Frame();

        Assert.Matches(@"^// AGENCY DEVICE V\.\d+\.\d+\.\d+\.\d+ - #[0-9a-f]* //$", label.Text);
    }
}
