namespace Nimbara.Auth;

/// <summary>Opens the sign-in on request, and remembers how far the player got while it is closed.</summary>
public sealed class AuthFlowManager : Component
{
    public const string AUTH_POPUP_ID = "popup_auth";

    private readonly Subscriptions subscriptions = new();
    private readonly AuthFlowController controller = new();
    private readonly AuthFlowModel model = new();

    public bool IsSignedIn => model.Step == AuthFlowStep.Succeeded;

    /// <summary>For a view that is part of the scene, rather than a pop-up.</summary>
    public void BindView(AuthFlowView view) => controller.BindView(view);

    protected override void OnCreated() => controller.Initialize(model);

    protected override void OnDestroyed() => controller.Destroy();

    // The start screen has one of its own, which stays in the scene, hidden, while the game runs.
    protected override void OnEnabled()
    {
        subscriptions.Add<CoreOpenAuthFlowEvent>(_ => OnOpenAuthFlow());
        subscriptions.Add<CoreCloseAuthFlowEvent>(_ => controller.View?.Close());
        subscriptions.Add<CoreAuthLoginEvent>(_ => model.Step = AuthFlowStep.Succeeded);
        subscriptions.Add<CoreAuthLogoutEvent>(_ => model.Step = AuthFlowStep.ChooseProvider);
    }

    protected override void OnDisabled() => subscriptions.End();

    private void OnOpenAuthFlow() => EventManager.TriggerEvent(
        new PopupShowEvent<AuthFlowController>(PopupTemplateType.AuthPopup, id: AUTH_POPUP_ID, popupData: new(controller)));
}
