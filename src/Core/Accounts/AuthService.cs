using static Trelvane.Core.Authentication.AuthOperation;

namespace Trelvane.Core.Authentication;

/// <summary>Signs players in and out.</summary>
public abstract class AuthService : Singleton<AuthService>
{
    protected const string LogTag = "<color=orange>[Cloud.AuthService]</color>";

    private readonly AuthUser user = new();
    private readonly AuthUser previousUser = new();

    /// <summary>Passes the previous and the new user, or null for nobody.</summary>
    public event Action<AuthService, IAuthUser?, IAuthUser?>? UserChanged;

    public event Action<AuthService, AuthOperation>? OperationChanged;

    /// <summary>Listeners run one after another, and each one is awaited.</summary>
    public event AccountMergeStartedEventHandler? AccountMergeStarted;

    /// <inheritdoc cref="AccountMergeStarted"/>
    public event AccountMergeEndedEventHandler? AccountMergeEnded;

    /// <summary>Null if nobody is signed in. The same record is updated when the user changes.</summary>
    public IAuthUser? User { get; private set; }

    public IReadOnlyList<AuthProviderId> AuthProviders { get; protected set; } = [];

    public AuthOperation Operation { get; private set; } = new(OpState.Succeeded, OpFailureReason.Unknown);

    /// <returns>Whether it was started. The operation and the events then report its progress.</returns>
    public abstract bool BeginCreateAccount(AuthProviderId provider);

    /// <summary>Links an account to the anonymous player.</summary>
    /// <param name="askForStrategy">Asks which progress to keep if the account has its own.</param>
    /// <inheritdoc cref="BeginCreateAccount"/>
    public abstract bool BeginUpgradeAnonymousAccount(AuthProviderId provider, Func<Task<AccountMergeStrategy>> askForStrategy,
        AccountMergeContext context, AccountMergePreexistingState state);

    /// <inheritdoc cref="BeginCreateAccount"/>
    public abstract bool BeginLogOut();

    public bool HasProvider(AuthProviderId provider) => AuthProviders.Contains(provider);

    /// <summary>To be called when the back end reports another user.</summary>
    protected void SetUser(AuthUser? next)
    {
        previousUser.Copy(user);
        var before = User is null ? null : previousUser;
        if (next is null ? before is null : before is not null && user.Equals(next))
            return;

        user.Copy(next);
        User = next is null ? null : user;
        Log.Info(next is null ? $"{LogTag}: User logged out"
            : $"{LogTag}: User {(before is null ? "logged in" : "changed")}: {WithoutPersonalData(user)}");
        UserChanged?.Invoke(this, before, User);
    }

    private static string WithoutPersonalData(AuthUser user) =>
        $"<AuthUser IsAnonymous={user.IsAnonymous} UserId='{user.UserId}' Provider='{user.Provider}'>";

    protected void SetOperationStarted() => SetOperation(new(OpState.Busy, OpFailureReason.Unknown));

    protected void SetOperationSucceeded() => SetOperation(new(OpState.Succeeded, OpFailureReason.Unknown));

    protected void SetOperationFailed(OpFailureReason reason) => SetOperation(new(OpState.Failed, reason));

    private void SetOperation(AuthOperation next)
    {
        if (Operation == next)
            return;
        Operation = next;
        Log.Info($"{LogTag}: Operation changed: {next}");
        OperationChanged?.Invoke(this, next);
    }

    protected Task DispatchAccountMergeStarted(AccountMergeStrategy strategy,
        AccountMergeContext context, AccountMergePreexistingState state) =>
        CallInTurn(AccountMergeStarted, listener => listener(this, User, strategy, context, state));

    protected Task DispatchAccountMergeEnded(AccountMergeStrategy strategy, AccountMergeResult result,
        AccountMergeContext context, AccountMergePreexistingState state) =>
        CallInTurn(AccountMergeEnded, listener => listener(this, User, strategy, result, context, state));

    /// <summary>A listener that fails does not stop the others.</summary>
    private async Task CallInTurn<T>(T? listeners, Func<T, Task> call) where T : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                await call(listener);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, this);
            }
        }
    }
}
