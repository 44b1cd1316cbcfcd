using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Makes the player take some items out of a chest.</summary>
public sealed class TutorialComponentTapChest : TutorialBoardComponent
{
    private int itemsGenerated;
    private ItemController? chest;
    private ItemView? held;

    public int targetCount { get; init; }

    protected override void BeginTutorialStep() => Listening.Add<MergeGridUpdatedEvent>(OnBoardUpdated);

    protected override void EnterTutorialStep()
    {
        chest = null;
        RefreshBoard();
    }

    protected override void ExitTutorialStep()
    {
        HideFinger();
        LetGo();
    }

    private void OnBoardUpdated(MergeGridUpdatedEvent e)
    {
        if (e is { NewItem: not null, NewItemFromMerge: false } && chest is not null)
        {
            itemsGenerated++;
            SaveBoard();
            if (itemsGenerated >= targetCount)
            {
                Complete();
                return;
            }
        }

        if (chest is { HasProducedItems: true })
            return;
        LetGo();
        chest = ItemsOn(e.MergeGrid).Where(static item => IsChest(item) && item.IsChestUnlocked).MaxBy(static candidate => candidate.Model!.Level);
        if (chest?.View is not { } view)
        {
            // The chest ran empty early, or is gone.
            Complete();
            return;
        }

        held = view;
        view.CanDrag = view.IsAllowedToMergeAndSwap = false;
        Run(PointOut(chest, view));
    }

    private void LetGo()
    {
        if (held is not null)
            held.CanDrag = held.IsAllowedToMergeAndSwap = true;
        held = null;
    }

    private static IEnumerator PointOut(ItemController chest, ItemView view)
    {
        yield return null;
        if (Energy <= 0)
            Grant(RewardType.ENERGY, chest.Model?.GeneratorMax ?? 0);
        // So that the first tap gives something.
        EventManager.TriggerEvent(new MergeItemSelectedEvent(chest));
        PointAt(view.Element);
    }
}
