using Drennic.Events;

namespace Nimbara.UI;

/// <summary>Lets the game show, hide and switch off the bars of the HUD. A hidden bar stays as usable as it was.</summary>
public sealed class NavVisibility : Component
{
    private readonly List<Action> subscriptions = [];

    /// <summary>Each with a <see cref="Group"/>.</summary>
    public required SceneObject TopBar { get; init; }

    public required SceneObject BottomBar { get; init; }

    public required SceneObject ExtraButtons { get; init; }

    protected override void OnStarted() => subscriptions.AddRange(
    [
        EventManager.SubscribeEventListener<CoreSetBottomBarVisibleEvent>(e => BottomBar.Active = e.IsVisible),
        EventManager.SubscribeEventListener<CoreSetTopBarVisibleEvent>(e => TopBar.Active = e.IsVisible),
        EventManager.SubscribeEventListener<CoreSetExtraButtonsVisibleEvent>(e => ExtraButtons.Active = e.IsVisible),
        EventManager.SubscribeEventListener<CoreSetBottomBarInteractableEvent>(e => SetInteractable(BottomBar, e.IsEnabled)),
        EventManager.SubscribeEventListener<CoreSetTopBarInteractableEvent>(e => SetInteractable(TopBar, e.IsEnabled)),
        EventManager.SubscribeEventListener<CoreSetExtraButtonsInteractableEvent>(e => SetInteractable(ExtraButtons, e.IsEnabled)),
    ]);

    protected override void OnDestroyed() => subscriptions.ForEach(static unsubscribe => unsubscribe());

    private static void SetInteractable(SceneObject bar, bool isEnabled) => bar.Get<Group>()?.Interactable = isEnabled;
}
