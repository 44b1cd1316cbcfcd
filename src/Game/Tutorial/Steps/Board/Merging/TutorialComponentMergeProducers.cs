using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Shows how two producers become a better one. Meanwhile the drawer stays locked.</summary>
public sealed class TutorialComponentMergeProducers : TutorialBoardComponent
{
    private ItemController? itemA;
    private ItemController? itemB;

    /// <summary>Of the producer that comes out.</summary>
    public int goalLevel { get; init; }

    public float instructionYOffset { get; init; } = 450;

    protected override void BeginTutorialStep()
    {
        Listening.Add<MergeItemSpawnEvent>(e =>
        {
            if (e.Item.Model is { IsProducer: true } made && made.Level == goalLevel)
                Complete();
        });
        Listening.Add<MergeGridUpdatedEvent>(e => Look());
    }

    protected override void EnterTutorialStep()
    {
        itemA = itemB = null;
        RefreshBoard();
    }

    protected override void ExitTutorialStep()
    {
        HideMerge();
        EventManager.TriggerEvent(new ItemStorageSetLockedEvent(false));
    }

    private void Look()
    {
        if (itemA is { IsEmpty: false } && itemB is { IsEmpty: false })
            return;
        (itemA, itemB) = FindProducersFor(goalLevel) is var (a, b) ? (a, b) : (null, null);
        if (itemA?.View is not { } from || itemB?.View is not { } to)
        {
            // One of them was sold or put away.
            Complete();
            return;
        }

        EventManager.TriggerEvent(new ItemStorageSetLockedEvent(true));
        Run(PointOut(from, to));
    }

    private IEnumerator PointOut(ItemView from, ItemView to)
    {
        yield return Wait.Seconds(0.25);
        SayAbove(from, to, instructionYOffset);
        ShowMerge(from, to, isInvisible: IsExperienced);
        if (Scenes.Get<PopUpController>() is { IsShowing: true })
            EventManager.TriggerEvent(new PopupCloseAllPopupsEvent());
    }
}
