namespace Nimbara.CreatureResearch;

/// <summary>Makes the player choose the giant that they are to meet, or to find out more about.</summary>
public sealed class TutorialCreatureHighlightComponent : TutorialCreatureSelection
{
    protected override void BeginTutorialStep()
    {
        if (SequenceID is TutorialSequenceID.CREATURE_UNLOCK_SEQUENCE)
            EventManager.TriggerEvent(new CoreSetBottomBarVisibleEvent(false));
        else
            FreeBars(false);
        base.BeginTutorialStep();
    }

    protected override void OnArrived(CreatureController creature) => EventManager.TriggerEvent(new ToggleNonTutorialCreaturesVisibilityEvent(false));
}
