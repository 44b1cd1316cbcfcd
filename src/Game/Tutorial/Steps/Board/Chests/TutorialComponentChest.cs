namespace Nimbara.Tutorial;

/// <summary>Makes the player look at a chest, and pays for opening it.</summary>
public sealed class TutorialComponentChest : TutorialItemSelection
{
    protected override float DelayBeforePointing => 0.5f;

    protected override bool IsMeant(ItemController item) => IsChest(item);

    protected override void ExitTutorialStep()
    {
        if (ActiveItem is { IsEmpty: false } chest)
            Grant(RewardType.PREMIUM, MergeGridController.GetSpeedUpPrice(chest));
        base.ExitTutorialStep();
    }
}
