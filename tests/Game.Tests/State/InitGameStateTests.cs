namespace Nimbara.Game.Tests.State;

public sealed class InitGameStateTests
{
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void ProgressCountsFromTheCheckpointOn(bool reached, bool isNewGame)
    {
        using var game = new Progress();
        Save(game, reached);

        var step = Run(game);

        Assert.Equal(isNewGame, game.Manager.IsNewGame);
        Assert.Equal(isNewGame ? 0 : 77, game.Manager.CurrencyState.Common);
        if (isNewGame)
            game.Player.Tap("Start playing");
        game.Player.Until(() => step.Status == StepStatus.COMPLETE);
    }

    [Fact]
    public void ALostStoryIsNoNewGame()
    {
        using var game = new Progress();
        Save(game, reached: true);
        File.WriteAllBytes(game.FileOf("Story"), [0x0A, 0x40]);

        var step = Run(game);

        game.Player.Until(() => step.Status == StepStatus.COMPLETE);
        Assert.False(game.Manager.IsNewGame);
        Assert.Equal(77, game.Manager.CurrencyState.Common);
    }

    [Fact]
    public void WithoutTheCloudOnlyThoseGoOnWhoHavePlayedHere()
    {
        var cloud = new ScriptedRepository { RepositoryType = RepositoryType.Remote, Failure = new IOException("no network") };
        using var game = new Progress(others: cloud);

        var step = Run(game);

        game.Player.Until(() => step.Status == StepStatus.FAILED);
        Assert.False(Directory.Exists(game.Folder));

        Save(game, reached: true);
        File.Delete(game.FileOf("Shop"));
        step = Run(game);

        game.Player.Until(() => step.Status == StepStatus.COMPLETE);
        Assert.Equal(77, game.Manager.CurrencyState.Common);
    }

    private static void Save(Progress game, bool reached)
    {
        game.Manager.NewState();
        game.Manager.CurrencyState.Common = 77;
        game.Manager.TutorialState.Sequences = [new(TutorialSequenceID.MERGE_SEQUENCE, reached, 2, isLocked: false)];
        game.Player.Wait(game.Manager.SaveAll());
    }

    private static InitGameState Run(Progress game)
    {
        var newGame = StartScreens.NewGame();
        var step = new InitGameState { AcceptTermsPopup = newGame };
        Scenes.Spawn(new Element { Components = { new Canvas() }, Children = { newGame.Owner } });
        Scenes.Spawn(new SceneObject { Components = { new LocalSettingsManager(), step } });
        game.Player.Until(() => step.Status is StepStatus.COMPLETE or StepStatus.FAILED || game.Player.Sees("Start playing"));
        return step;
    }
}
