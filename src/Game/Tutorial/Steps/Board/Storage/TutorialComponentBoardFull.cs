namespace Nimbara.Tutorial;

/// <summary>Ends its step when something finds no room on the board.</summary>
public sealed class TutorialComponentBoardFull : TutorialComponent
{
    protected override void BeginTutorialStep() => Listening.Add<MergeGridFullEvent>(_ => Complete());

    protected override void ExitTutorialStep() => EventManager.TriggerEvent(new HideItemStorageEvent());
}
