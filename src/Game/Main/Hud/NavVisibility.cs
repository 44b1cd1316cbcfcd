namespace Nimbara.UI;

/// <summary>Lets the game show, hide and switch off the bars of the HUD. A hidden bar stays as usable as it was.</summary>
public sealed class NavVisibility : Component
{
    private readonly Subscriptions subscriptions = new();

    /// <summary>Each with a <see cref="Group"/>.</summary>
    public required SceneObject TopBar { get; init; }

    public required SceneObject BottomBar { get; init; }

    public required SceneObject ExtraButtons { get; init; }

    protected override void OnStarted()
    {
        subscriptions.Add<CoreSetBottomBarVisibleEvent>(e => BottomBar.Active = e.IsVisible);
        subscriptions.Add<CoreSetTopBarVisibleEvent>(e => TopBar.Active = e.IsVisible);
        subscriptions.Add<CoreSetExtraButtonsVisibleEvent>(e => ExtraButtons.Active = e.IsVisible);
        subscriptions.Add<CoreSetBottomBarInteractableEvent>(e => SetInteractable(BottomBar, e.IsEnabled));
        subscriptions.Add<CoreSetTopBarInteractableEvent>(e => SetInteractable(TopBar, e.IsEnabled));
        subscriptions.Add<CoreSetExtraButtonsInteractableEvent>(e => SetInteractable(ExtraButtons, e.IsEnabled));
    }

    protected override void OnDestroyed() => subscriptions.End();

    private static void SetInteractable(SceneObject bar, bool isEnabled) => bar.Get<Group>()?.Interactable = isEnabled;
}
