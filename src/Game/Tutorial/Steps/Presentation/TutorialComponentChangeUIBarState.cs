using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Shows or hides, and frees or locks, the HUD's bars when its step begins or ends.</summary>
public sealed class TutorialComponentChangeUIBarState : TutorialComponent
{
    public bool ChangeTopBar { get; init; }

    public bool TopBarVisible { get; init; }

    public bool TopBarInteractable { get; init; }

    public bool ChangeBottomBar { get; init; }

    public bool BottomBarVisible { get; init; }

    public bool BottomBarInteractable { get; init; }

    public bool ChangeStateOnEnter { get; init; } = true;

    public bool ChangeStateOnExit { get; init; }

    /// <summary>Whether it waits for everything else that changes the bars in the same frame.</summary>
    public bool DelayToEnsureLast { get; init; }

    protected override bool OutlivesStep => true;

    protected override void EnterTutorialStep()
    {
        if (ChangeStateOnEnter)
            Run(Change());
    }

    protected override void ExitTutorialStep()
    {
        if (ChangeStateOnExit)
            Run(Change());
    }

    private IEnumerator Change()
    {
        if (DelayToEnsureLast)
            yield return Wait.EndOfFrame;
        if (ChangeTopBar)
        {
            EventManager.TriggerEvent(new CoreSetTopBarVisibleEvent(TopBarVisible));
            EventManager.TriggerEvent(new CoreSetTopBarInteractableEvent(TopBarInteractable));
        }

        if (ChangeBottomBar)
        {
            EventManager.TriggerEvent(new CoreSetBottomBarVisibleEvent(BottomBarVisible));
            EventManager.TriggerEvent(new CoreSetBottomBarInteractableEvent(BottomBarInteractable));
        }
    }
}
