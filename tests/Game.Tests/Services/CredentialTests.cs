namespace Nimbara.Game.Tests.Services;

/// <summary>How a provider's proof of the player's identity may be used.</summary>
public sealed class CredentialTests
{
    private static readonly OutsideAccount nell = new("Nell Harrow", "nell@harbour.example");

    /// <summary>A stolen proof is worthless, because it only answers the request that it was made for.</summary>
    [Fact]
    public void AProofHoldsOnlyForTheQuestionThatItAnswers()
    {
        using var game = new GameHarness();
        var token = new IdentityToken("Lighthouse Key", nell, AppleAuthProvider.Sha256Digest("asked"));
        Assert.Throws<UnauthorizedAccessException>(() => game.Player.Wait(
            game.Cloud.Auth.SignInAndRetrieveDataWithCredentialAsync(game.Cloud.Auth.CreateCredential(token, "guessed"))));
        game.Player.Wait(game.Cloud.Auth.SignInAndRetrieveDataWithCredentialAsync(game.Cloud.Auth.CreateCredential(token, "asked")));
        Assert.Equal("Nell Harrow", Assert.Single(game.Cloud.Auth.CurrentUser!.ProviderData).DisplayName);
    }

    /// <summary>The player takes so long to answer that the proof expires, and then signs in with another account.</summary>
    [Theory]
    [InlineData("nell@harbour.example", AuthOperation.OpState.Succeeded)]
    [InlineData("sam@harbour.example", AuthOperation.OpState.Failed)]
    public void AnAnswerHoldsForTheAccountThatWasAskedAbout(string who, AuthOperation.OpState expected)
    {
        using var player = new HeadlessPlayer();
        var cloud = new LocalCloud();
        var (provider, accounts) = (new Prover { Account = nell }, new Drennic.Cloud.AuthService());
        Scenes.Spawn(new SceneObject { Components = { accounts, provider } });
        provider.Init(cloud.Auth, new(null, null));
        player.Wait(cloud.Auth.SignInAndRetrieveDataWithCredentialAsync(provider.Prove()));
        cloud.Auth.SignOut();
        accounts.Initialize(cloud.Auth, [provider]);
        accounts.BeginCreateAccount(AuthProviderId.Anonymous);
        player.Until(() => accounts.User is not null);

        TaskCompletionSource<AccountMergeStrategy>? question = null;
        accounts.BeginUpgradeAnonymousAccount(AuthProviderId.Google, () => (question = new()).Task, AccountMergeContext.Runtime, AccountMergePreexistingState.HasState);
        player.Until(() => question is not null);
        player.Pass(601);
        provider.Account = new("Somebody", who);
        question!.SetResult(AccountMergeStrategy.PreferOurState);
        player.Until(() => accounts.Operation.State != AuthOperation.OpState.Busy);

        Assert.Equal(expected, accounts.Operation.State);
        Assert.Equal(expected == AuthOperation.OpState.Failed, accounts.User!.IsAnonymous);
    }

    [Fact]
    public void ASessionThatNamesAPathIsNone()
    {
        using var player = new HeadlessPlayer();
        JsonFile.Write(Path.Combine(player.DataFolder, "cloud", "signed-in.json"), new { Id = "../../outside", Logins = Array.Empty<object>() });
        Assert.Null(new LocalCloud().Auth.CurrentUser);
        Assert.Single(player.LogLines);
    }

    private sealed class Prover : AuthProvider
    {
        private ICloudAuth? auth;

        public required OutsideAccount Account { get; set; }

        public override AuthProviderId Id => AuthProviderId.Google;

        public ICredential Prove() => auth!.CreateCredential(new IdentityToken("Harbour Account", Account, ""));

        public override bool Init(ICloudAuth auth, Args args)
        {
            this.auth = auth;
            return true;
        }

        public override Task<ICredential?> GetCredentialsAsync() => Task.FromResult<ICredential?>(Prove());
    }
}
