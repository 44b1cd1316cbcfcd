using System.Collections;

namespace Nimbara.StateManagement;

/// <summary>Loads the player's progress, or begins a new game, which waits for the player on the start screen.</summary>
public sealed partial class InitGameState : GameInitStep
{
    public required AcceptTermsPopUp AcceptTermsPopup { get; init; }

    public AuthFlowView? AuthPopUp { get; init; }

    private static GameStateManager Manager => GameStateManager.Instance!;

    protected override IEnumerator Run()
    {
        yield return Wait.Until(() => StoreService.Instance is not null && LocalSettingsManager.Instance is not null);
        GameParameters.Current.ShowTutorial = true;
        Manager.Initialize();

        var isSuperUser = HasDeveloperRights();
        yield return isSuperUser;
        if (isSuperUser.Result && LoadGamePopup is not null && GameParameters.Current.ShowLoadGameMenu)
            yield return LetDeveloperChoose(LoadGamePopup);
        else
            yield return LoadState();

        if (Status == StepStatus.FAILED)
            yield break;
        Log.Info($"{GameInitTag}: Game State Loaded");
        if (Manager.IsNewGame)
        {
            yield return WaitStartScreen();
            // The player may have signed in to an account with a game.
            if (!Manager.IsNewGame)
                yield return ReturnToCheckpoint();
        }

        Status = StepStatus.COMPLETE;
    }

    private IEnumerator LoadState()
    {
        yield return SettleTwoGames();
        var merge = settled ?? UnfinishedMerge.Find(AuthService.Instance?.User);
        var isTheirs = merge?.Strategy == AccountMergeStrategy.PreferTheirState;
        if (isTheirs)
            yield return Manager.GiveWay();
        var loading = Load(merge?.Strategy switch
        {
            AccountMergeStrategy.PreferOurState => StoredAt.Device,
            AccountMergeStrategy.PreferTheirState => StoredAt.Cloud,
            _ => StoredAt.Anywhere,
        });
        yield return loading;
        var isOutOfReach = loading.Result[^1].Outcome == LoadOutcome.Failed;
        if (isTheirs && (isOutOfReach || loading.Result[0].Outcome == LoadOutcome.StoredNowhere))
        {
            isTheirs = false;
            if (isOutOfReach)
                yield return LeaveAccount("The account's game is out of reach.");
            loading = Load(StoredAt.Device);
            yield return loading;
        }

        if (loading.Result.FirstOrDefault(loaded => loaded.Outcome == LoadOutcome.Failed) is { Record: { } lost })
        {
            // Nothing may be saved now: a new game would be written over progress that is only out of reach.
            Fail($"Your progress could not be loaded ({lost.Key}).");
            yield break;
        }

        foreach (var record in Manager.Records)
            record.TakeLoaded();

        if (merge is not null)
        {
            yield return isTheirs ? Manager.FinishMerge() : Manager.KeepThisGame();
            // Otherwise the next start would put the game, as it is stored now, in place of what the account has received until then.
            if (!isTheirs && StoreService.Instance!.IsRefused)
                yield return LeaveAccount("The device saves nothing, so the account's game cannot be replaced.");
        }
        else if (IsPermanentAccount)
        {
            // The device and the cloud may each have lacked some of these records. From now on both hold all of them.
            _ = Manager.SaveAll();
        }

        var outcomes = loading.Result.ToDictionary(loaded => loaded.Record.Key, loaded => loaded.Outcome);
        var damaged = loading.Result.Where(static loaded => loaded.Outcome == LoadOutcome.Damaged).Select(static loaded => loaded.Record);
        GameRecord[] missing = [.. Manager.Missing.Except(damaged)];
        foreach (var record in missing)
            Log.Warning($"{GameInitTag}: [{record.Key}] is missing or empty, though the player has made progress.");
        Manager.Lost = [.. damaged.Concat(missing).Select(static record => record.Title)];
        if (outcomes[nameof(V1.Tutorial)] == LoadOutcome.Found || Manager.ShowsProgress)
        {
            yield return ReturnToCheckpoint();
            if (Manager.IsNewGame)
                yield break;
        }

        if (outcomes[nameof(V1.Currency)] == LoadOutcome.Found)
            CheckCurrency();

        // A lost story alone does not make this a new game.
        Manager.IsNewGame = outcomes[nameof(V1.Story)] == LoadOutcome.StoredNowhere && !Manager.ShowsProgress;
        Log.Info($"Is new game? {Manager.IsNewGame}");
    }

    private static IEnumerator LeaveAccount(string reason)
    {
        Log.Warning($"{GameInitTag}: {reason} The game on this device goes on, signed out.");
        yield return Manager.GiveWay();
        AuthService.Instance!.BeginLogOut();
    }

    /// <summary>A player who quit during the first lesson starts over.</summary>
    private static IEnumerator ReturnToCheckpoint()
    {
        if (HasReachedCheckpoint())
            yield break;
        if (Manager.ShowsProgress)
        {
            SkipKnownLessons();
            yield break;
        }

        Log.Warning($"{GameInitTag}: Tutorial checkpoint not reached, Reseting game state.");
        var player = Manager.PlayerOptions;
        yield return Manager.LoadNewGame();
        Manager.PlayerOptions.GoOnAs(player);
    }

    /// <summary>Loads the records in their order, up to the first that fails.</summary>
    private static async Task<List<(GameRecord Record, LoadOutcome Outcome)>> Load(StoredAt where)
    {
        List<(GameRecord, LoadOutcome)> loaded = [];
        foreach (var record in Manager.Records)
        {
            var outcome = await record.Load(StoreService.Instance!, where).ConfigureAwait(false);
            loaded.Add((record, outcome));
            if (outcome == LoadOutcome.Failed)
                break;
        }

        return loaded;
    }

    /// <summary>The lesson that has to be finished before progress counts; NONE when there is no such lesson.</summary>
    private static TutorialSequenceID Checkpoint
    {
        get
        {
            var tutorial = TutorialModel.Load();
            return tutorial.TryGetSequence(tutorial.TutorialSequenceSaveCheckpoint, out var sequence) && sequence.IsEnabled ? sequence.ID : TutorialSequenceID.NONE;
        }
    }

    private static bool HasReachedCheckpoint()
    {
        var checkpoint = Checkpoint;
        if (checkpoint == TutorialSequenceID.NONE || Lessons.Knows(checkpoint))
            return true;
        Log.Warning($"{GameInitTag}: Player needs to play beyond sequence [{checkpoint}] in order to load save data.");
        return false;
    }

    /// <summary>A player with progress but no checkpoint began before there was a tutorial, or has lost its record.</summary>
    private static void SkipKnownLessons()
    {
        Log.Warning($"{GameInitTag}: There is progress all the same. It is kept, and what the player has long done counts as learned.");
        var story = AuthoredContent.Instance?.Story ?? StoryContent.Load(MergeContent.Load().MergeGridModel.MergeTreeModelList);
        Manager.TutorialState.Sequences = [.. TutorialModel.Load().FindKnown(mission => story.Story.IsPast(mission, Manager.StoryState))
            .Select(static id => new TutorialSequenceState(id, completed: true, currentStep: 0, isLocked: false))];
        _ = Manager.TutorialState.Save();
    }

    /// <summary>Logs what looks wrong, but changes nothing.</summary>
    private static void CheckCurrency()
    {
        var currency = Manager.CurrencyState;
        if (currency is { Xp: < 1, Level: > 1 })
            Log.Warning($"{GameInitTag} Applied currency client state <color=#FF2222>Unlikely XP</color> [{currency.Xp}]");
        else if (currency.Level <= 0)
            Log.Warning($"{GameInitTag} Applied currency client state <color=#FF2222>Bad Level</color> [{currency.Level}]");
    }
}
