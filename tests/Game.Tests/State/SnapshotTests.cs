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

    [Fact]
    public void LeavesTheProgressWhenThereIsNoSuchSnapshot()
    {
        var before = game.Encode();

        game.Player.Wait(game.Manager.LoadCapturedState("nowhere"));

        Assert.Equal(before, game.Encode());
        Assert.Contains(game.Player.LogLines, line => line.Level == LogLevel.Warning && line.Text.Contains("nowhere"));
    }

    [Fact]
    public void WritesAllRecordsAsText()
    {
        var text = JsonNode.Parse(game.Manager.AsJson())!.AsObject();

        Assert.Equal(15, text.Count);
        Assert.Equal("beacon", (string?)text["MergeGrid"]!["col"]![0]!["Row"]![0]!["Item"]!["MergeTreeId"]);
    }
}
