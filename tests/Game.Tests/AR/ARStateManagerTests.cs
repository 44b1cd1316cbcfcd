namespace Nimbara.Game.Tests.AR;

public sealed class ARStateManagerTests : IDisposable
{
    private readonly HeadlessPlayer player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void TellsHowWellThePhoneTracks()
    {
        var session = Scenes.Spawn(new SceneObject { Components = { new ArSession() } });
        var manager = session.Add(new ARStateManager());
        Assert.True(manager.IsArSupportedOnDevice);

        player.Frame();
        Assert.Equal((ArTracking.Limited, ArTrackingLoss.Initializing), (manager.TrackingState, manager.NotTrackingReason));
        player.Pass(1.1);
        Assert.Equal((ArTracking.Tracking, ArTrackingLoss.None), (manager.TrackingState, manager.NotTrackingReason));
    }

    [Fact]
    public void APhoneWithoutTheServicesOrASessionIsReported()
    {
        player.Phone.Packages.Clear();
        var manager = Scenes.Spawn(new SceneObject()).Add(new ARStateManager());
        player.Frame();

        Assert.False(manager.IsArSupportedOnDevice || manager.IsFullyInitialised);
        Assert.Equal(2, player.LogLines.Count(line => line.Level == LogLevel.Error));
    }

    [Fact]
    public void HidesTheInterfaceButForTheDevelopersOwn()
    {
        var (hud, hidden, debug) = (new Canvas(), new Canvas { Enabled = false }, new Canvas());
        var toggle = new Shape { Color = Color.Black };
        Scenes.Spawn(new Element("hud") { Components = { hud } });
        Scenes.Spawn(new Element("hidden") { Components = { hidden } });
        Scenes.Spawn(new Element("debug") { Components = { debug }, Children = { new Element("eye") { Components = { toggle } } } });
        var manager = Scenes.Spawn(new SceneObject()).Add(new ARStateManager { DebugUIName = "debug", DebugUIToggleName = "eye" });

        manager.ToggleUIVisibility();
        Assert.Equal((false, false, true, Color.Clear), (hud.Enabled, hidden.Enabled, debug.Enabled, toggle.Color));
        manager.ToggleUIVisibility();
        Assert.Equal((true, false, true, Color.Black), (hud.Enabled, hidden.Enabled, debug.Enabled, toggle.Color));
    }
}
