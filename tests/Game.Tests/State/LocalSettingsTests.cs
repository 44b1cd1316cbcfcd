namespace Nimbara.Game.Tests.State;

public sealed class LocalSettingsTests : IDisposable
{
    private readonly HeadlessPlayer player = new();

    private string FilePath => Path.Combine(player.DataFolder, "UserState", "LocalSettings.bin");

    public void Dispose() => player.Dispose();

    [Fact]
    public void ReadsWhatWasSaved()
    {
        var seen = new DateTime(2026, 6, 1, 8, 0, 0);
        var settings = Open();
        Assert.True(settings.Notifications.Enabled && settings.Notifications.ChestReady);
        settings.Notifications.ChestReady = false;
        settings.Performance.IsBatterySaverEnabled = true;
        settings.News.NewsState["spring"] = seen;
        settings.PlayerControls.IsVerticalDroneControlReversed = true;
        settings.Save();

        settings = Open();

        Assert.True(settings.Notifications.Enabled);
        Assert.False(settings.Notifications.ChestReady);
        Assert.True(settings.Performance.IsBatterySaverEnabled && settings.PlayerControls.IsVerticalDroneControlReversed);
        Assert.Equal(seen, settings.News.NewsState["spring"]);
    }

    [Fact]
    public void BeginsAnewWithAFileThatCannotBeRead()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        File.WriteAllBytes(FilePath, [0x22, 0x7F, 0x01]);

        var settings = Open();

        Assert.True(settings.Notifications.Enabled);
        Assert.Equal([0x22, 0x7F, 0x01], File.ReadAllBytes(FilePath + ".damaged"));
        Assert.Contains(player.LogLines, line => line.Level == LogLevel.Warning);
        settings.Save();
        Assert.True(File.Exists(FilePath));
    }

    private static LocalSettingsManager Open()
    {
        LocalSettingsManager.DestroySingleton();
        var settings = new LocalSettingsManager();
        Scenes.Spawn(new SceneObject { Components = { settings } });
        settings.Load();
        return settings;
    }
}
