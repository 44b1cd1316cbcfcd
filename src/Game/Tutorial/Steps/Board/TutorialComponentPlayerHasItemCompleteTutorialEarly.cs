namespace Nimbara.Tutorial;

/// <summary>Who has the item already needs nothing more of the sequence.</summary>
public sealed class TutorialComponentPlayerHasItemCompleteTutorialEarly : TutorialComponentPlayerHasItem
{
    protected override void PlayerHasEnough() => EventManager.TriggerEvent(new TutorialCompleteTutorialSequenceEvent(SequenceID));

    protected override void PlayerDoesNotHaveEnough() => Complete();
}
