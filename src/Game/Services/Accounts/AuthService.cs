using static Trelvane.Core.Authentication.AuthOperation;

namespace Drennic.Cloud;

/// <summary>Signs players in and out of the cloud, and turns an anonymous account into one that outlives the device.</summary>
public sealed class AuthService : Trelvane.Core.Authentication.AuthService
{
    private readonly Dictionary<AuthProviderId, AuthProvider> providersMap = [];
    private ICloudAuth auth = null!;

    /// <summary>How an attempt to link an account ended.</summary>
    private readonly record struct UpgradeResult(ICredential Credential, bool IsConflict);

    public void Initialize(ICloudAuth auth, IReadOnlyList<AuthProvider> providers)
    {
        this.auth = auth;
        AuthProviders = [.. providers.Select(static provider => provider.Id)];
        foreach (var provider in providers)
            providersMap[provider.Id] = provider;
        Log.Info($"{LogTag}: Registered auth providers: [{string.Join(", ", AuthProviders)}]");
        auth.StateChanged += Auth_StateChanged;
        Auth_StateChanged();
    }

    protected override void OnDestroyed()
    {
        auth?.StateChanged -= Auth_StateChanged;
        base.OnDestroyed();
    }

    public override bool BeginCreateAccount(AuthProviderId providerId)
    {
        const string refusal = "Cannot create account";
        if (IsBusy(refusal))
            return false;
        if (User is not null)
            return Refuse(refusal, "Already logged in");
        if (providerId == AuthProviderId.Anonymous)
            return Begin("Create anon account", () => auth.SignInAnonymouslyAsync());
        if (!HasProvider(providerId))
            return Refuse(refusal, $"Provider not supported: {providerId}");
        return Begin("Create provider account", async () =>
            await auth.SignInAndRetrieveDataWithCredentialAsync(await GetCredential(providersMap[providerId])));
    }

    public override bool BeginUpgradeAnonymousAccount(AuthProviderId providerId, Func<Task<AccountMergeStrategy>> resolver,
        AccountMergeContext context, AccountMergePreexistingState state)
    {
        const string refusal = "Cannot upgrade account";
        if (IsBusy(refusal))
            return false;
        if (User is null)
            return Refuse(refusal, "Not logged in");
        if (!User.IsAnonymous)
            return Refuse(refusal, "Not logged in anonymously");
        if (!HasProvider(providerId))
            return Refuse(refusal, $"Provider not supported: {providerId}");
        if (providerId == AuthProviderId.Anonymous)
            return Refuse(refusal, "The specified provider must not be Anonymous");
        return Begin("Upgrade account", () => UpgradeAccountAsync(providersMap[providerId], resolver, context, state));
    }

    /// <summary>Finished when it returns.</summary>
    public override bool BeginLogOut() => !IsBusy("Cannot log out") && Begin("Log out", () =>
    {
        if (User is not null)
            auth.SignOut();
        return Task.CompletedTask;
    });

    private void Auth_StateChanged() => SetUser(auth.CurrentUser is { } user ? Describe(user) : null);

    /// <summary>
    /// The name and address come from the service that the player signed in with: the cloud itself knows neither.
    /// </summary>
    private static AuthUser Describe(ICloudUser user)
    {
        var login = user.ProviderData.FirstOrDefault();
        return new AuthUser
        {
            IsAnonymous = user.IsAnonymous, UserId = user.UserId,
            DisplayName = login?.DisplayName ?? "", Email = login?.Email ?? "", Provider = login?.ProviderId ?? "",
        };
    }

    private bool IsBusy(string refusal) => Operation.State == OpState.Busy && !Refuse(refusal, "Operation in progress");

    private static bool Refuse(string refusal, string reason)
    {
        Log.Error($"{LogTag}: {refusal}: {reason}");
        return false;
    }

    private bool Begin(string name, Func<Task> work)
    {
        SetOperationStarted();
        _ = Finish(name, work);
        return true;
    }

    private async Task Finish(string name, Func<Task> work)
    {
        try
        {
            await work();
            // Taking over another game may have restarted this one.
            if (!this.Exists())
                return;
            Log.Info($"{LogTag}: {name} succeeded: {User?.UserId}");
            SetOperationSucceeded();
        }
        catch (MergeCancelledException)
        {
            Log.Info($"{LogTag}: {name} cancelled");
            SetOperationFailed(OpFailureReason.Cancelled);
        }
        catch (OperationCanceledException)
        {
            Log.Info($"{LogTag}: {name}: the player would rather not");
            SetOperationFailed(OpFailureReason.Unknown);
        }
        catch (Exception exception)
        {
            Log.Warning($"{LogTag}: {name} failed: {exception.Message}");
            SetOperationFailed(OpFailureReason.Unknown);
        }
    }

    private async Task UpgradeAccountAsync(AuthProvider provider, Func<Task<AccountMergeStrategy>> resolver,
        AccountMergeContext context, AccountMergePreexistingState state)
    {
        var (credential, isConflict) = await AttemptUpgrade(provider);
        if (isConflict)
        {
            var strategy = await GetMergeStrategy(resolver);
            if (strategy == AccountMergeStrategy.Cancel)
                throw new MergeCancelledException();
            Log.Info($"{LogTag}: Merging accounts with strategy: {strategy}");
            await DispatchAccountMergeStarted(strategy, context, state);
            var result = AccountMergeResult.Failed;
            try
            {
                await MergeAccounts(provider, credential);
                result = AccountMergeResult.Success;
            }
            finally
            {
                await DispatchAccountMergeEnded(strategy, result, context, state);
            }
        }

        Auth_StateChanged();
    }

    private async Task<UpgradeResult> AttemptUpgrade(AuthProvider provider)
    {
        RefuseUnlessAnonymous();
        var credential = await GetCredential(provider);
        try
        {
            await auth.CurrentUser!.LinkAndRetrieveDataWithCredentialAsync(credential);
            return new(credential, IsConflict: false);
        }
        catch (AccountConflictException conflict) when (conflict.ErrorCode == AccountConflictException.CredentialAlreadyInUse)
        {
            return new(credential, IsConflict: true);
        }
    }

    private static async Task<AccountMergeStrategy> GetMergeStrategy(Func<Task<AccountMergeStrategy>> resolver)
    {
        try
        {
            return await resolver();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, LogTag);
            return AccountMergeStrategy.Cancel;
        }
    }

    /// <summary>Signs in to the account that owns the credential. The anonymous one is left behind.</summary>
    private async Task MergeAccounts(AuthProvider provider, ICredential credential)
    {
        RefuseUnlessAnonymous();
        // The player may have thought about it for a long time.
        var valid = credential.IsValid ? credential : await GetCredential(provider);
        if (valid.Account != credential.Account)
            throw new InvalidOperationException("The player was asked about the game of another account");
        await auth.SignInAndRetrieveDataWithCredentialAsync(valid);
    }

    private void RefuseUnlessAnonymous()
    {
        if (auth.CurrentUser is not { IsAnonymous: true })
            throw new InvalidOperationException("Preconditions no longer hold");
    }

    private static async Task<ICredential> GetCredential(AuthProvider provider) =>
        await provider.GetCredentialsAsync() ?? throw new InvalidOperationException($"Could not get creds from provider: {provider.Id}");

    private sealed class MergeCancelledException : Exception;
}
