using Nimbara.Game.Tests.Core;

namespace Nimbara.Game.Tests.State;

/// <summary>An anonymous player signs in to an account that has progress of its own.</summary>
public sealed class AccountMergeTests : IDisposable
{
    private readonly ScriptedRepository cloud = new() { RepositoryType = RepositoryType.Remote };
    private readonly Accounts accounts = new();
    private readonly Progress game;

    public AccountMergeTests()
    {
        game = new Progress(others: cloud);
        game.Store.Owner.Add(accounts);
        game.Manager.Initialize();
        game.Manager.NewState();
        game.Manager.IsNewGame = true;
        game.Manager.CurrencyState.Common = 5;
        game.Player.Wait(game.Manager.SaveAll());
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void TakesTheirProgressOverAndKeepsOursOutOfIt()
    {
        cloud.Save(new V1.Story { CurrentMissionId = "C003_M01" }, "Story");
        cloud.Save(new V1.Currency { Common = 900, Level = 12 }, "Currency");

        Merge(AccountMergeStrategy.PreferTheirState, whileSigningIn: () =>
        {
            // The wallet's timer goes on with the old balance.
            game.Manager.CurrencyState.Common = 6;
            _ = game.Manager.CurrencyState.Save();
        });

        Assert.False(game.Manager.IsNewGame);
        Assert.Equal("C003_M01", game.Manager.StoryState.currentMissionID);
        Assert.Equal(900, game.Manager.CurrencyState.Common);
        Assert.Equal(900, Assert.IsType<V1.StorageWrapper>(cloud["Currency"]).Currency!.Common);

        game.Manager.CurrencyState.Common = 901;
        game.Player.Wait(game.Manager.CurrencyState.Save());
        Assert.Equal(901, Assert.IsType<V1.StorageWrapper>(cloud["Currency"]).Currency!.Common);
    }

    [Fact]
    public void WritesOurProgressIntoTheirAccount()
    {
        cloud.Save(new V1.Currency { Common = 900 }, "Currency");

        Merge(AccountMergeStrategy.PreferOurState);

        Assert.Equal(5, Assert.IsType<V1.StorageWrapper>(cloud["Currency"]).Currency!.Common);
    }

    /// <summary>The cloud is slow, and the player goes on playing.</summary>
    [Fact]
    public void KeepsWhatIsEarnedWhileOurProgressIsWritten()
    {
        cloud.WaitsForTest = true;
        var written = cloud.Batches.Count;
        var merge = accounts.Merge(AccountMergeStrategy.PreferOurState, AccountMergeContext.Runtime, null);
        game.Player.Until(() => cloud.Batches.Count == written + 1);
        game.Manager.CurrencyState.Common = 6;
        _ = game.Manager.CurrencyState.Save();
        game.Player.Frame();
        cloud.Write();
        game.Player.Wait(merge);
        game.Player.Until(() => cloud.Batches.Count == written + 2);
        cloud.Write();
        game.Player.Wait(game.Store.WhenSaved());
        Assert.Equal(6, Assert.IsType<V1.StorageWrapper>(cloud["Currency"]).Currency!.Common);
    }

    /// <summary>A listener has failed, and so the merge counts as failed although the player is signed in.</summary>
    [Fact]
    public void WhoIsSignedInAllTheSameGetsTheGameThatTheyChose()
    {
        cloud.Save(new V1.Story { CurrentMissionId = "C003_M01" }, "Story");
        cloud.Save(new V1.Currency { Common = 900 }, "Currency");

        game.Player.Wait(game.Manager.OnAccountCombineEnded(accounts, new AuthUser { UserId = "nell" }, AccountMergeStrategy.PreferTheirState,
            AccountMergeResult.Failed, AccountMergeContext.Startup, AccountMergePreexistingState.HasState));

        Assert.Equal(900, game.Manager.CurrencyState.Common);
        Assert.Equal(900, Assert.IsType<V1.StorageWrapper>(cloud["Currency"]).Currency!.Common);
    }

    private void Merge(AccountMergeStrategy strategy, Action? whileSigningIn = null) =>
        game.Player.Wait(accounts.Merge(strategy, AccountMergeContext.Startup, whileSigningIn));

    private sealed class Accounts : IdleAuthService
    {
        public async Task Merge(AccountMergeStrategy strategy, AccountMergeContext context, Action? whileSigningIn)
        {
            await DispatchAccountMergeStarted(strategy, context, AccountMergePreexistingState.HasState);
            whileSigningIn?.Invoke();
            await DispatchAccountMergeEnded(strategy, AccountMergeResult.Success, context, AccountMergePreexistingState.HasState);
        }
    }
}
