namespace Nimbara.Game.Tests.State;

/// <summary>Files that have changed while the game was closed.</summary>
public sealed class StoredFilesTests : IDisposable
{
    private readonly Progress game = new();

    public StoredFilesTests()
    {
        game.Manager.NewState();
        game.Manager.StoryState.currentMissionID = "C002_M02";
        game.Manager.RewardsState.GiftStack = [new("beacon", 1)];
        game.Player.Wait(game.Manager.SaveAll());
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Story", 0.5)]
    [InlineData("Story", 0.2)]
    [InlineData("Rewards", 0.5)]
    public void KeepsACopyOfARecordThatWasCut(string key, double share)
    {
        var whole = File.ReadAllBytes(game.FileOf(key));
        var cut = whole[..(int)(whole.Length * share)];
        File.WriteAllBytes(game.FileOf(key), cut);

        Assert.Equal(LoadOutcome.Damaged, Load(key));

        game.Player.Wait(game.Manager.SaveAll());
        Assert.Equal(cut, File.ReadAllBytes(Assert.Single(Directory.GetFiles(game.Folder, key + ".kept-*"))));
        Assert.Contains(game.Player.LogLines, line => line.Level == LogLevel.Warning && line.Text.Contains($"[{key}] cannot be read"));
        Assert.Equal(LoadOutcome.Found, Load(key));
    }

    [Fact]
    public void ReadsARecordOfANewerVersionAndKeepsACopy()
    {
        // Field 99 in the gift itself: a newer version knows what it means.
        byte[] newer = [0x0A, 0x0C, 0x0A, 0x05, .. "boots"u8, 0x10, 0x03, 0x98, 0x06, 0x01];
        File.WriteAllBytes(game.FileOf("Rewards"), newer);

        Assert.Equal(LoadOutcome.Found, Load("Rewards"));

        Assert.Equal("boots_3", Assert.Single(game.Manager.RewardsState.GiftStack).ToString());
        Assert.Equal(newer, File.ReadAllBytes(Assert.Single(Directory.GetFiles(game.Folder, "Rewards.kept-*"))));
        Assert.Contains(game.Player.LogLines, line => line.Level == LogLevel.Warning && line.Text.Contains("newer version"));
    }

    [Fact]
    public void ReadsARecordFromBeforeTheEnvelope()
    {
        File.WriteAllBytes(game.FileOf("Story"), [0x0A, 0x04, .. "C004"u8, 0x12, 0x08, .. "C004_M03"u8]);

        Assert.Equal(LoadOutcome.Found, Load("Story"));
        Assert.Equal("C004_M03", game.Manager.StoryState.currentMissionID);
    }

    [Fact]
    public void AnEmptyFileIsARecord()
    {
        game.Manager.TutorialState.Sequences.Clear();
        game.Player.Wait(game.Manager.TutorialState.Save());

        Assert.Equal(0, new FileInfo(game.FileOf("Tutorial")).Length);
        Assert.Equal(LoadOutcome.Found, Load("Tutorial"));
    }

    private LoadOutcome Load(string key)
    {
        var record = game.Manager.Records.Single(record => record.Key == key);
        var loading = record.Load(game.Store);
        game.Player.Wait(loading);
        record.TakeLoaded();
        return loading.Result;
    }
}
