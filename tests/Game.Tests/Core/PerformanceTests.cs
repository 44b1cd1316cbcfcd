namespace Nimbara.Game.Tests.Core;

public sealed class PerformanceTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly LocalSettingsManager settings = new();

    public PerformanceTests() => Scenes.Spawn(new SceneObject { Components = { settings } });

    public void Dispose()
    {
        EventManager.ClearAllEvents();
        player.Dispose();
    }

    [Fact]
    public void SavingTheBatteryDrawsFewerFrames()
    {
        Scenes.Spawn(new SceneObject { Components = { new ConfigService(), new PerformanceManager() } });
        Assert.Equal(60, App.FramesPerSecond);

        settings.Performance.IsBatterySaverEnabled = true;
        EventManager.TriggerEvent(new BatterySaverSettingsEvent(true));
        Assert.Equal(45, App.FramesPerSecond);

        settings.Performance.IsBatterySaverEnabled = false;
        EventManager.TriggerEvent(new BatterySaverSettingsEvent(false));
        Assert.Equal(60, App.FramesPerSecond);
    }
}
