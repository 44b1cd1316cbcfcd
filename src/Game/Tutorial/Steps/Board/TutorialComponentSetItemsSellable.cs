namespace Nimbara.Tutorial;

/// <summary>Lets the player sell items from now on, or no longer.</summary>
public sealed class TutorialComponentSetItemsSellable : TutorialComponent
{
    public bool canSellOnEnter { get; init; } = true;

    protected override void EnterTutorialStep() => EventManager.TriggerEvent(new MergeSetItemsSellableEvent(canSellOnEnter));
}
