namespace Nimbara.Tutorial;

/// <summary>Completes the whole sequence for a player who has the item already.</summary>
public sealed class TutorialComponentPlayerHasItemCompleteTutorialEarly : TutorialComponentPlayerHasItem
{
    protected override void PlayerHasEnough() => EventManager.TriggerEvent(new TutorialCompleteTutorialSequenceEvent(SequenceID));

    protected override void PlayerDoesNotHaveEnough() => Complete();
}
