using static Trelvane.Core.Authentication.AuthOperation;

namespace Nimbara.Auth;

/// <summary>Turns an anonymous player's account into one that outlives the device.</summary>
public sealed class AuthFlowController : Controller<AuthFlowModel, AuthFlowView>
{
    private const string LogTag = "[AuthFlowController]";

    private AuthService? accounts;
    private TaskCompletionSource<AccountMergeStrategy> chosenStrategy = new();

    /// <summary>The provider chosen while nobody was signed in. It is asked once there is an anonymous account.</summary>
    private AuthProviderId? next;

    /// <summary>Without an account service it does nothing.</summary>
    public override void Initialize(AuthFlowModel model)
    {
        accounts = AuthService.Instance;
        if (accounts is null)
            return;
        base.Initialize(model);
        model.Providers = accounts.AuthProviders;
        OnOperationChanged(accounts, accounts.Operation);
        accounts.OperationChanged += OnOperationChanged;
    }

    public override void BindView(AuthFlowView view)
    {
        Unbind();
        base.BindView(view);
        view.Configure(Model);
        view.CloseButtonClick.Add(view.Close);
        view.StrategyButtonClick += OnStrategyButtonClick;
        view.ProviderButtonClick += OnProviderButtonClick;
    }

    public void Destroy()
    {
        accounts?.OperationChanged -= OnOperationChanged;
        Unbind();
    }

    private void Unbind()
    {
        if (View is null)
            return;
        View.CloseButtonClick.Remove(View.Close);
        View.StrategyButtonClick -= OnStrategyButtonClick;
        View.ProviderButtonClick -= OnProviderButtonClick;
    }

    private void OnOperationChanged(AuthService service, AuthOperation operation)
    {
        if (operation.State == OpState.Busy)
        {
            Model.Step = AuthFlowStep.SigningIn;
            return;
        }

        if (next is { } provider)
        {
            next = null;
            if (service.User is { IsAnonymous: true })
            {
                Upgrade(provider);
                return;
            }
        }

        Model.Strategy = AccountMergeStrategy.Cancel;
        Model.Step = service.User is { IsAnonymous: false } ? AuthFlowStep.Succeeded : AuthFlowStep.ChooseProvider;
    }

    private void OnProviderButtonClick(AuthProviderId provider)
    {
        switch (accounts!)
        {
            case { Operation.State: OpState.Busy }:
                break;
            case { User.IsAnonymous: true }:
                Upgrade(provider);
                break;
            case { User: not null, Operation.State: var state }:
                Model.Step = state == OpState.Succeeded ? AuthFlowStep.Succeeded : AuthFlowStep.Failed;
                break;
            default:
                // Only an upgrade asks which game to keep, and only an anonymous account can be upgraded. Signing in
                // directly would overwrite the account's game, record by record.
                next = provider;
                accounts!.BeginCreateAccount(AuthProviderId.Anonymous);
                break;
        }
    }

    private void Upgrade(AuthProviderId provider)
    {
        var (context, state) = View is null
            ? (AccountMergeContext.Runtime, AccountMergePreexistingState.HasState)
            : (View.Context, View.PreexistingState);
        if (!accounts!.BeginUpgradeAnonymousAccount(provider, WaitForMergeStrategy, context, state))
            Log.Error($"{LogTag}: Could not begin upgrade anonymous account, invalid preconditions");
    }

    /// <summary>A player with nothing to lose on this device is not asked.</summary>
    private Task<AccountMergeStrategy> WaitForMergeStrategy()
    {
        chosenStrategy = new();
        Model.Step = AuthFlowStep.MergeConflict;
        if (View is { PreexistingState: AccountMergePreexistingState.NoState })
            OnStrategyButtonClick(AccountMergeStrategy.PreferTheirState);
        return chosenStrategy.Task;
    }

    /// <summary>The first answer counts.</summary>
    private void OnStrategyButtonClick(AccountMergeStrategy strategy)
    {
        if (!chosenStrategy.TrySetResult(strategy))
            return;
        Model.Strategy = strategy;
        Model.Step = strategy == AccountMergeStrategy.Cancel ? AuthFlowStep.ChooseProvider : AuthFlowStep.ResolvingConflict;
    }
}
