namespace Nimbara.Engine.Tests;

public sealed class StoredSettingsTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("settings-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void ValuesOutliveTheProgram()
    {
        Run(_ =>
        {
            StoredSettings.Set("visits", 3);
            StoredSettings.Set("volume", 0.25f);
            StoredSettings.Set("name", "Penny \"Ü\"");
            StoredSettings.Set("gone", 1);
            StoredSettings.Remove("gone");
        });
        Run(_ =>
        {
            Assert.Equal((3, 0.25f, "Penny \"Ü\""), (StoredSettings.GetInt("visits"), StoredSettings.GetFloat("volume"), StoredSettings.GetText("name")));
            Assert.Equal((0, 0f, "", false), (StoredSettings.GetInt("gone"), StoredSettings.GetFloat("none"), StoredSettings.GetText("volume"), StoredSettings.Has("gone")));
        });
    }

    [Theory]
    [InlineData("")]
    [InlineData("{ \"visits\": 3")]
    [InlineData("[1, 2]")]
    [InlineData("{ \"visits\": null }")]
    public void ADamagedFileIsSetAsideAndNothingIsLostOfIt(string damage)
    {
        var file = Path.Combine(folder, "settings.json");
        File.WriteAllText(file, damage);

        Run(player =>
        {
            Assert.Equal(0, StoredSettings.GetInt("visits"));
            Assert.Single(player.LogLines);
            StoredSettings.Set("visits", 5);
        });
        Assert.Equal(damage, File.ReadAllText(file + ".damaged"));
        Run(_ => Assert.Equal(5, StoredSettings.GetInt("visits")));
    }

    /// <summary>Such as a backup.</summary>
    [Fact]
    public void AFileThatAnotherProgramHoldsStaysAsItIs()
    {
        Run(_ => StoredSettings.Set("visits", 3));
        HeadlessPlayer player;
        using (new FileStream(Path.Combine(folder, "settings.json"), FileMode.Open, FileAccess.Read, FileShare.None))
            player = new HeadlessPlayer(new HeadlessOptions { DataFolder = folder });
        using (player)
            StoredSettings.Set("visits", 5);
        Run(_ => Assert.Equal(3, StoredSettings.GetInt("visits")));
    }

    private void Run(Action<HeadlessPlayer> play)
    {
        using var player = new HeadlessPlayer(new HeadlessOptions { DataFolder = folder });
        play(player);
    }
}
