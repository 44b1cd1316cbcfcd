namespace Nimbara.StateManagement;

// An anonymous player may sign in to an account that already has a game. Then one of the two games is kept.
public sealed partial class GameStateManager
{
    private AuthService? accounts;

    /// <summary>Begins to follow what the player does with accounts, when there are any.</summary>
    public void Initialize()
    {
        foreach (var repository in RemoteSaveRepositories)
            repository.PlayedElsewhere += OnPlayedElsewhere;
        accounts = AuthService.Instance;
        if (accounts is null)
            return;
        accounts.UserChanged += OnUserChanged;
        accounts.AccountMergeStarted += OnAccountCombineStarted;
        accounts.AccountMergeEnded += OnAccountCombineEnded;
    }

    protected override void OnDestroyed()
    {
        if (accounts is not null)
        {
            accounts.UserChanged -= OnUserChanged;
            accounts.AccountMergeStarted -= OnAccountCombineStarted;
            accounts.AccountMergeEnded -= OnAccountCombineEnded;
        }

        base.OnDestroyed();
    }

    /// <summary>The next start asks which of the two games stays.</summary>
    private static void OnPlayedElsewhere()
    {
        if (StoreService.Instance is not { IsClosedToFeatures: false } store)
            return;
        store.IsClosedToFeatures = true;
        SceneLoader.ResetApplication(0);
    }

    /// <summary>An account that stops being anonymous gets a place in the cloud, which is still empty.</summary>
    private void OnUserChanged(AuthService sender, IAuthUser? before, IAuthUser? user)
    {
        if (before is { IsAnonymous: true } && user is { IsAnonymous: false } && before.UserId == user.UserId)
            _ = SaveAll();
    }

    /// <summary>From here on the features must not write their progress into the other account.</summary>
    private static async Task OnAccountCombineStarted(
        AuthService sender, IAuthUser? user, AccountMergeStrategy strategy, AccountMergeContext context, AccountMergePreexistingState state)
    {
        var store = StoreService.Instance!;
        store.IsClosedToFeatures = true;
        await store.WhenSaved();
        new UnfinishedMerge(strategy, user?.UserId ?? "").Remember();
    }

    internal async Task OnAccountCombineEnded(
        AuthService sender, IAuthUser? newUser, AccountMergeStrategy strategy, AccountMergeResult result,
        AccountMergeContext context, AccountMergePreexistingState state)
    {
        // Whatever else failed: a player who is signed in now gets the account's game if they chose it.
        var isSignedIn = result == AccountMergeResult.Success || newUser is { IsAnonymous: false };
        if (isSignedIn && strategy == AccountMergeStrategy.PreferTheirState)
            await MergePreferTheir(context);
        else
            await KeepThisGame();
    }

    /// <summary>Saves this game everywhere, over whatever is stored there.</summary>
    internal async Task KeepThisGame()
    {
        foreach (var repository in RemoteSaveRepositories)
            await repository.Prevail();
        await FinishMerge();
    }

    /// <summary>Saves this game wherever it is not stored yet, and ends the merge.</summary>
    /// <param name="isRestarting">The features still hold the previous game, so their saves are dropped.</param>
    internal async Task FinishMerge(bool isRestarting = false)
    {
        var writing = WriteAll();
        // The cloud may take a while. What the player does in the meantime is saved afterwards.
        StoreService.Instance!.IsClosedToFeatures = isRestarting;
        try
        {
            await writing;
            UnfinishedMerge.Forget();
        }
        catch (Exception)
        {
            // The store has logged it, and the next start tries again.
        }
    }

    /// <summary>From now on the cloud's game counts, even if this device has unsent changes.</summary>
    internal async Task GiveWay()
    {
        foreach (var repository in RemoteSaveRepositories)
            await repository.GiveWay();
    }

    /// <summary>Takes over the progress of the account that is signed in now.</summary>
    public async Task MergePreferTheir(AccountMergeContext context)
    {
        var store = StoreService.Instance!;
        store.IsClosedToFeatures = true;
        await GiveWay();
        var outcomes = new Dictionary<GameRecord, LoadOutcome>();
        foreach (var record in Records)
        {
            outcomes[record] = await record.Load(store, StoredAt.Cloud);
            if (outcomes[record] is LoadOutcome.Failed or LoadOutcome.Damaged)
            {
                // Nothing is replaced yet. The next start tries again and tells what is damaged, or goes on with this game.
                SceneLoader.ResetApplication(0);
                return;
            }
        }

        if (outcomes[story] == LoadOutcome.StoredNowhere)
        {
            // The account has no game yet.
            await KeepThisGame();
            return;
        }

        foreach (var record in Records)
            record.TakeLoaded();
        IsNewGame = false;

        // A restart makes a new store, and the features begin with the new progress.
        var isRestarting = context == AccountMergeContext.Runtime;
        await FinishMerge(isRestarting);
        if (isRestarting)
            SceneLoader.ResetApplication(0);
    }
}
