using Nimbara.StateManagement;

namespace Nimbara.Game.Tests.State;

public sealed class SavedGameTests : IDisposable
{
    private readonly HeadlessOptions options = new() { DataFolder = Directory.CreateTempSubdirectory("nimbara-").FullName };

    public void Dispose() => Directory.Delete(options.DataFolder!, recursive: true);

    [Fact]
    public void GoesOnWhereThePlayerLeft()
    {
        using (var first = GameHarness.Playing(options))
        {
            Assert.True(GameStateManager.Instance!.IsNewGame);
            GameStateManager.Instance.StoryState.currentMissionID = "C001_M02";
            _ = GameStateManager.Instance.StoryState.Save();
            first.Player.Close();
        }

        using var second = GameHarness.Playing(options);

        Assert.False(GameStateManager.Instance!.IsNewGame);
        Assert.Equal("C001_M02", GameStateManager.Instance.StoryState.currentMissionID);
    }
}
