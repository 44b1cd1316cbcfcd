using System.Text.Json.Nodes;

namespace Nimbara.Game.Tests.State;

public sealed class SnapshotTests : IDisposable
{
    private readonly Progress game = new();

    public SnapshotTests() => game.LoadRecorded();

    public void Dispose() => game.Dispose();

    [Fact]
    public void BringsEveryRecordBackAsItWas()
    {
        var before = game.Encode();
        game.Player.Wait(game.Manager.SaveCapturedState(game.Manager.LocalSnapshotsSaveData!, "half way"));
        game.Manager.NewState();

        game.Player.Wait(game.Manager.LoadCapturedState("half way"));

        Assert.Equal(before, game.Encode());
    }

    /// <summary>The menu that loads them is only shown when the game starts.</summary>
    [Fact]
    public void SnapshotsOutliveTheProgram()
    {
        var snapshots = new ScriptableStorageStateRepository { GameStateExports = GameStateExports.Open("taken") };
        game.Player.Wait(game.Manager.SaveCapturedState(snapshots, "half way"));

        var kept = GameStateExports.Open("taken");
        Assert.Equal("half way", Assert.Single(kept.StateExports).id);
        Assert.Equal(game.Manager.Records.Select(record => record.Key).Order(), kept.StateExports[0].states.Select(state => state.id).Order());

        File.WriteAllText(Path.Combine(game.Player.DataFolder, "Snapshots", "taken.json"), "[{");
        Assert.Empty(GameStateExports.Open("taken").StateExports);
    }

    [Fact]
    public void SnapshotsThatComeWithTheGameLoadWholeAndAreNotKeptAgain()
    {
        var snapshots = game.Manager.LocalSnapshotsSaveData!.GameStateExports!;
        snapshots.StateExports.AddRange(GameStateExports.Open("taken", "workshop/snapshots").StateExports);
        Assert.NotEmpty(snapshots.StateExports);
        var content = AuthoredContent.Load().Story.Story;
        var before = game.Player.LogLines.Count;
        foreach (var snapshot in snapshots.StateExports)
        {
            game.Player.Wait(game.Manager.LoadCapturedState(snapshot.id));
            Assert.Equal(JsonNode.Parse(snapshot.states.Find(static record => record.id == "Story")!.json)!["CurrentMissionId"]?.ToString() ?? "", game.Manager.StoryState.currentMissionID);
            // A covered tile opens when something is merged onto its item.
            Assert.DoesNotContain(game.Manager.MergeGridState.col.SelectMany(static column => column.Row), static tile => tile.TileStatus != TileStatus.DEFAULT && tile.Item is null);
            // What a later mission has yet to give would come twice.
            var story = game.Manager.StoryState;
            var ahead = content.MissionRewardsReference.Where(mission => !content.IsPast(mission.MissionId, story)).SelectMany(static mission => mission.Rewards);
            Assert.DoesNotContain(ahead, reward => reward.RewardType is RewardType.COMPANION_MISSION && reward.RewardValueString == story.companionMission.MissionID);
        }

        Assert.DoesNotContain(game.Player.LogLines.Skip(before), static line => line.Level >= LogLevel.Warning);

        var taken = new ScriptableStorageStateRepository { GameStateExports = GameStateExports.Open("taken", "workshop/snapshots") };
        game.Player.Wait(game.Manager.SaveCapturedState(taken, "half way"));
        Assert.Equal("half way", Assert.Single(GameStateExports.Open("taken").StateExports).id);
    }

    [Fact]
    public void ASnapshotThatCannotBeKeptIsNotCalledCaptured()
    {
        File.WriteAllText(Path.Combine(game.Player.DataFolder, "Snapshots"), "in the way");
        game.Manager.SaveSnapshot(simulatedGameplay: true);
        game.Player.Until(() => game.Player.LogLines.Any(static line => line.Level == LogLevel.Error && line.Text.Contains("_Simulated")));
        Assert.DoesNotContain(game.Player.LogLines, static line => line.Text.Contains("Captured"));
    }

    [Theory]
    [InlineData("nowhere")]
    [InlineData("empty")]
    public void LeavesTheProgressWhenThereIsNothingToLoad(string snapshot)
    {
        game.Manager.LocalSnapshotsSaveData!.SetExport("empty", createNewExportIfIdNotFound: true);
        var before = game.Encode();

        game.Player.Wait(game.Manager.LoadCapturedState(snapshot));

        Assert.Equal(before, game.Encode());
        Assert.Contains(game.Player.LogLines, line => line.Level == LogLevel.Warning && line.Text.Contains($"snapshot {snapshot}"));
    }

    [Fact]
    public void WritesAllRecordsAsText()
    {
        var text = JsonNode.Parse(game.Manager.AsJson())!.AsObject();

        Assert.Equal(15, text.Count);
        Assert.Equal("beacon", (string?)text["MergeGrid"]!["col"]![0]!["Row"]![0]!["Item"]!["MergeTreeId"]);
    }
}
