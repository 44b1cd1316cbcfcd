namespace Nimbara.Game.Tests.Debug;

public sealed class SimulatorTests
{
    [Fact]
    public void ABotPlaysMissionAfterMissionAndLeavesNoTrace()
    {
        var folder = Directory.CreateTempSubdirectory("nimbara-bot-");
        try
        {
            using (var game = GameHarness.Playing(new HeadlessOptions { DataFolder = folder.FullName }))
            {
                // The last frame that is waited for may save something itself, such as places that have just been found.
                game.Player.Until(() => StoreService.Instance!.WhenSaved().IsCompleted);
                var before = Describe(folder);
                EventManager.TriggerEvent(new StartSimulatorEvent());
                game.Player.Until(() => string.CompareOrdinal(Scenes.Get<StoryManager>()!.CurrentMissionId, "C001_M04") >= 0, seconds: 600);

                EventManager.TriggerEvent(new EndSimulatorEvent());
                game.Player.Pass(1);
                var mission = Scenes.Get<StoryManager>()!.CurrentMissionId;
                game.Player.Pass(2);
                Assert.Equal(mission, Scenes.Get<StoryManager>()!.CurrentMissionId);
                // The load menu lets it play a new game.
                game.Player.Wait(StoreService.Instance!.KeepCopies(["Story"]));
                Assert.Equal(before, Describe(folder));
                game.Player.SetFocus(false);
                Assert.Empty(game.Player.Phone.Notifications.Scheduled);

                SceneLoader.ResetApplication(0);
                game.Player.Until(() => Scenes.Find(SceneNames.Main) is null);
                game.EnterMainScene();
                Assert.True(GameParameters.Current is { EnableCutscenes: true, ShowCreatureReveal: true });
            }

            using var again = GameHarness.Playing(new HeadlessOptions { DataFolder = folder.FullName });
            Assert.Equal("C001_M02", GameStateManager.Instance!.StoryState.currentMissionID);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    [Fact]
    public void ABotStartsItsNewGameAndKeepsTheBoardInSight()
    {
        using var game = new GameHarness();
        game.Player.Phone.Permissions.Decide(Permissions.FineLocation, PermissionAnswer.Granted);
        game.Start();
        game.Player.Frame(2);
        EventManager.TriggerEvent(new StartSimulatorEvent());
        game.Player.Until(static () => Scenes.Get<StoryManager>() is { HasActiveMission: true }, seconds: 60);
        EventManager.TriggerEvent(new PopupShowEvent(title: "News"));
        game.Player.Frame(5);
        Assert.False(Scenes.Get<PopUpController>()!.IsShowing);
    }

    [Theory]
    [InlineData("""{"Task": "Dance"}""", "there is no task \"Dance\"")]
    [InlineData("""{"Task": "HasMission", "Mission": 3}""", "HasMission has no \"Mission\"")]
    [InlineData("""{"Task": "Repeat", """, "bot:")]
    [InlineData("""{"Task": "Sequence"}""", "bot:")]
    [InlineData("""{"Task": "Repeat", "Until": "Later"}""", "bot:")]
    public void AWrongTreeSaysWhatIsWrong(string json, string reason) =>
        Assert.Contains(reason, Assert.Throws<DefinitionException>(() => new BehaviourReader([typeof(HasMission)], "bot").Read(json)).Message);

    private static Dictionary<string, string> Describe(DirectoryInfo folder) => folder.GetDirectories("State")[0].GetFiles()
        .ToDictionary(file => file.Name, file => Convert.ToHexString(System.Security.Cryptography.SHA256.HashData(File.ReadAllBytes(file.FullName))));
}
