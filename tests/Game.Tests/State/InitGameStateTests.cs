using Nimbara.Game.Tests.Core;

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
        // Whoever quits in the first lesson again and again does not fill the disk.
        Assert.Empty(Directory.GetFiles(game.Folder, "*.kept-*"));
        if (isNewGame)
            game.Player.Tap("Start playing");
        game.Player.Until(() => step.Status == StepStatus.COMPLETE);
    }

    [Fact]
    public void AnEmptiedTutorialCostsNobodyTheirProgress()
    {
        using var game = new Progress();
        game.Manager.NewState();
        game.Manager.CurrencyState.Xp = 12;
        game.Player.Wait(game.Manager.SaveAll());
        File.WriteAllBytes(game.FileOf("Tutorial"), []);

        for (var start = 0; start < 2; start++)
        {
            var step = Run(game);
            game.Player.Until(() => step.Status == StepStatus.COMPLETE);
            Assert.False(game.Manager.IsNewGame);
            Assert.Equal(12, game.Manager.CurrencyState.Xp);
        }
    }

    [Fact]
    public void ANewGameKeepsCopiesOfProgress()
    {
        using var game = new Progress();
        game.Manager.NewState();
        game.Manager.CurrencyState.Xp = 12;
        game.Player.Wait(game.Manager.SaveAll());
        var wallet = File.ReadAllBytes(game.FileOf("Currency"));

        var beginning = game.Manager.Run(game.Manager.LoadNewGame());
        game.Player.Until(() => beginning.IsOver);

        Assert.NotEqual(wallet, File.ReadAllBytes(game.FileOf("Currency")));
        Assert.Equal(wallet, File.ReadAllBytes(Assert.Single(Directory.GetFiles(game.Folder, "Currency.kept-*"))));
    }

    [Theory]
    [InlineData("Currency", "your wallet and level")]
    [InlineData("MergeGrid", "the board")]
    [InlineData("Rewards", "your gifts")]
    [InlineData("ItemProgression", null)]
    public void WhatEveryPlayerWithProgressHasIsMissed(string key, string? told)
    {
        using var game = new Progress();
        game.LoadRecorded();
        File.Delete(game.FileOf(key));

        var step = Run(game);

        game.Player.Until(() => step.Status == StepStatus.COMPLETE);
        Assert.Equal(told is null ? [] : [told], game.Manager.Lost);
    }

    [Theory]
    [InlineData(new byte[] { 0x0A, 0x40 })]
    [InlineData(new byte[0])]
    public void ALostStoryIsNoNewGame(byte[] damaged)
    {
        using var game = new Progress();
        Save(game, reached: true);
        File.WriteAllBytes(game.FileOf("Story"), damaged);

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

    /// <summary>A snapshot of an earlier run is offered when the game starts.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADeveloperMayBeginWithASnapshot(bool isDiskFull)
    {
        using var game = new Progress();
        Save(game, reached: true);
        var taken = GameStateExports.Open("taken");
        game.Player.Wait(game.Manager.SaveCapturedState(new ScriptableStorageStateRepository { GameStateExports = taken }, "C001_M04"));
        game.Manager.CurrencyState.Common = 5;
        game.Player.Wait(game.Manager.SaveAll());
        if (isDiskFull)
        {
            Directory.Delete(Path.Combine(game.Folder, "new"));
            File.WriteAllText(Path.Combine(game.Folder, "new"), "in the way");
        }

        Scenes.Spawn(new SceneObject { Components = { new DeveloperAccount() } });

        var (newGame, menu) = (StartScreens.NewGame(), new LoadMenu().PopUp);
        var step = new InitGameState
        {
            AcceptTermsPopup = newGame, LoadGamePopup = menu, IsSuperUser = static _ => Task.FromResult(true), GameStateExportLists = { GameStateExports.Open("taken") },
        };
        game.Manager.LocalSnapshotsSaveData!.GameStateExports!.StateExports.AddRange(GameStateExports.Open("taken").StateExports);
        Scenes.Spawn(new Element { Components = { new Canvas() }, Children = { newGame.Owner, menu.Owner } });
        Scenes.Spawn(new SceneObject { Components = { new LocalSettingsManager(), step } });
        game.Player.Until(() => game.Player.Sees("Where to begin"));
        game.Player.Pass(1);
        game.Player.Tap("Continue");
        game.Player.Pass(0.5);
        game.Player.Tap("C001_M04");
        game.Player.Tap("Load");
        game.Player.Until(() => step.Status == StepStatus.COMPLETE);
        Assert.Equal(77, game.Manager.CurrencyState.Common);
    }

    private sealed class DeveloperAccount : IdleAuthService
    {
        public DeveloperAccount() => SetUser(new AuthUser { UserId = "penny", IsAnonymous = false });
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
