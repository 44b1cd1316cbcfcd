namespace Nimbara.StateManagement;

// An anonymous player can sign in to an account that has progress of its own: then one of the two is kept.
public sealed partial class GameStateManager
{
    private AuthService? accounts;

    /// <summary>Begins to follow account merges, when there are accounts.</summary>
    public void Initialize()
    {
        accounts = AuthService.Instance;
        if (accounts is null)
            return;
        accounts.AccountMergeStarted += OnAccountCombineStarted;
        accounts.AccountMergeEnded += OnAccountCombineEnded;
    }

    protected override void OnDestroyed()
    {
        if (accounts is not null)
        {
            accounts.AccountMergeStarted -= OnAccountCombineStarted;
            accounts.AccountMergeEnded -= OnAccountCombineEnded;
        }

        base.OnDestroyed();
    }

    /// <summary>From here on the features must not write their old progress into the other account.</summary>
    private static Task OnAccountCombineStarted(
        AuthService sender, IAuthUser? user, AccountMergeStrategy strategy, AccountMergeContext context, AccountMergePreexistingState state)
    {
        if (strategy == AccountMergeStrategy.PreferTheirState)
            StoreService.Instance!.IsClosedToFeatures = true;
        return Task.CompletedTask;
    }

    internal Task OnAccountCombineEnded(
        AuthService sender, IAuthUser? newUser, AccountMergeStrategy strategy, AccountMergeResult result,
        AccountMergeContext context, AccountMergePreexistingState state) => strategy switch
        {
            AccountMergeStrategy.Cancel => Task.CompletedTask,
            AccountMergeStrategy.PreferOurState => SaveAll(),
            AccountMergeStrategy.PreferTheirState => MergePreferTheir(context),
            _ => throw new ArgumentOutOfRangeException(nameof(strategy), strategy, null),
        };

    /// <summary>Takes over the progress of the account that is signed in now.</summary>
    public async Task MergePreferTheir(AccountMergeContext context)
    {
        var store = StoreService.Instance!;
        store.IsClosedToFeatures = true;

        List<GameRecord> found = [];
        var needsRestart = context == AccountMergeContext.Runtime;
        foreach (var record in Records)
        {
            var outcome = await record.Load(store);
            if (outcome == LoadOutcome.Found)
                found.Add(record);
            needsRestart |= outcome == LoadOutcome.Failed;
        }

        foreach (var record in Records)
            record.TakeLoaded();
        if (found.Contains(story))
            IsNewGame = false;

        try
        {
            // What was not found keeps its stored copies as they are.
            await Task.WhenAll(found.Select(record => store.Enqueue(record.ToMessage(), record.Key)));
        }
        catch (Exception exception)
        {
            Log.Exception(exception, LogTag);
        }

        // A restart makes a new store, and the features begin with the new progress.
        if (needsRestart)
            SceneLoader.ResetApplication(0);
        else
            store.IsClosedToFeatures = false;
    }
}
