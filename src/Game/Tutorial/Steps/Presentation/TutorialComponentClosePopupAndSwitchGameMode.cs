using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Takes the player to another part of the game.</summary>
public sealed class TutorialComponentClosePopupAndSwitchGameMode : TutorialComponent
{
    public GameMode gameModeToSwitchTo { get; init; } = GameMode.MERGE;

    public float secondsToWaitUntilCompleting { get; init; }

    protected override void BeginTutorialStep() => Run(Switch());

    private IEnumerator Switch()
    {
        if (Scenes.Get<PopUpController>() is { IsShowing: true })
            EventManager.TriggerEvent(new PopupCloseEvent());
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(gameModeToSwitchTo));
        yield return Wait.Seconds(secondsToWaitUntilCompleting);
        Complete();
    }
}
