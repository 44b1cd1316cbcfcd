using System.Collections;

namespace Nimbara.State;

/// <summary>Lets the player start the whole game over, once they have confirmed it.</summary>
public sealed class ResetSettingsHandler : Component
{
    public required Button ResetButton { get; init; }

    protected override void OnCreated()
    {
        ResetButton.Clicked.Add(OnResetButtonClick);
        EventManager.SubscribeEventListener<CoreResetGameEvent>(OnResetCommitted);
    }

    protected override void OnDestroyed()
    {
        ResetButton.Clicked.Remove(OnResetButtonClick);
        EventManager.UnsubscribeEventListener<CoreResetGameEvent>(OnResetCommitted);
    }

    private static void OnResetButtonClick() =>
        EventManager.TriggerEvent(new PopupShowEvent(PopupTemplateType.ResetGame, forceBlurPanelVisible: true, useSafeArea: false));

    private void OnResetCommitted(CoreResetGameEvent e) => Run(Reset());

    private static IEnumerator Reset()
    {
        // Until the restart, the features go on with the old game, and must not save it over the new one.
        StoreService.Instance!.IsClosedToFeatures = true;
        yield return GameStateManager.Instance!.LoadNewGame();
        SceneLoader.ResetApplication(0);
    }
}
