using System.Collections;

namespace Nimbara.Auth;

/// <summary>Shows one step of signing in at a time.</summary>
public sealed class AuthFlowView : View
{
    /// <summary>How long success is seen before the view closes itself, in seconds.</summary>
    private const float DismissDelay = 3;

    private AuthFlowModel? model;
    private AuthService? accounts;

    /// <summary>Whether the game is running: then taking over another one restarts it.</summary>
    public AccountMergeContext Context { get; init; } = AccountMergeContext.Runtime;

    /// <summary>Whether the player has something to lose.</summary>
    public AccountMergePreexistingState PreexistingState { get; set; } = AccountMergePreexistingState.HasState;

    public required SignInPanel Panel { get; init; }

    public event Action<AuthProviderId>? ProviderButtonClick;

    public event Action<AccountMergeStrategy>? StrategyButtonClick;

    public ActionList CloseButtonClick { get; } = [];

    public void Configure(AuthFlowModel model)
    {
        Unbind();
        this.model = model;
        accounts = AuthService.Instance;
        foreach (var (provider, button) in Panel.Providers)
            button.Active = model.Providers.Contains(provider);
        Panel.Show(model.Step);
        model.StepChanged += OnStepChanged;
        accounts?.UserChanged += OnUserChanged;
    }

    /// <summary>A view that stands in the scene is closed by whoever opened it.</summary>
    public void Close()
    {
        if (Owner.TryGet<PopupDisplay>(out var popup))
            popup.CloseClicked();
    }

    protected override void OnCreated()
    {
        foreach (var (provider, button) in Panel.Providers)
            button.Clicked.Add(() => ProviderButtonClick?.Invoke(provider));
        foreach (var (strategy, button) in Panel.Strategies)
            button.Clicked.Add(() => StrategyButtonClick?.Invoke(strategy));
        foreach (var button in Panel.Ends)
            button.Clicked.Add(CloseButtonClick.Invoke);
    }

    protected override void OnDisabled() => Unbind();

    private void Unbind()
    {
        model?.StepChanged -= OnStepChanged;
        accounts?.UserChanged -= OnUserChanged;
        model = null;
    }

    private void OnStepChanged(AuthFlowStep step)
    {
        Panel.IsUnanswered = accounts?.Operation.State is AuthOperation.OpState.Failed && !Device.IsOnline;
        Panel.Show(step);
        if (step == AuthFlowStep.Succeeded)
            Run(TimedClose());
    }

    private IEnumerator TimedClose()
    {
        yield return Wait.Seconds(DismissDelay);
        CloseButtonClick.Invoke();
    }

    private void OnUserChanged(AuthService sender, IAuthUser? before, IAuthUser? user)
    {
        if (user is null or { IsAnonymous: true })
            Panel.Show(AuthFlowStep.ChooseProvider);
    }
}
