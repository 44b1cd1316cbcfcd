using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Makes the player take some items out of a producer, each the best that it can give.</summary>
public sealed class TutorialComponentProduceItems : TutorialBoardComponent
{
    private const float InstructionHeight = 475;

    private int itemsGenerated;
    private ItemController? producer;

    /// <summary>Empty for any producer.</summary>
    public string SpecifiedProducerID { get; init; } = "";

    public int TargetCount { get; init; }

    private int RoomNeeded => Math.Max(1, TargetCount - 1);

    protected override void BeginTutorialStep()
    {
        EventManager.TriggerEvent(new MergeSetProducersCanRunOutEvent(false));
        Listening.Add<MergeGridUpdatedEvent>(OnBoardUpdated);
    }

    protected override void EnterTutorialStep()
    {
        producer = null;
        Run(Begin());
    }

    protected override void ExitTutorialStep()
    {
        EventManager.TriggerEvent(new MergeSetProducersCanRunOutEvent(true));
        HideFinger();
        RemoveDarkening();
        FreeAllItems();
    }

    private static IEnumerator Begin()
    {
        yield return Wait.RealSeconds(0.01);
        RefreshBoard();
    }

    private void OnBoardUpdated(MergeGridUpdatedEvent e)
    {
        if (e is { NewItem: { } item, NewItemFromMerge: false } && producer is { IsEmpty: false })
        {
            if (item.IsGenerator)
                producer = null;
            itemsGenerated++;
            SaveBoard();
            if (itemsGenerated >= TargetCount)
            {
                Complete();
                return;
            }

            producer?.ProducerForceBestItem = true;
        }

        if (producer is { IsEmpty: false } || e.MergeGrid.GetEmptyTilesCount() < RoomNeeded)
            return;
        producer = ItemsOn(e.MergeGrid)
            .Where(candidate => candidate is { IsBubble: false, Model: { IsProducer: true } model } && (SpecifiedProducerID.Length == 0 || model.ItemID == SpecifiedProducerID))
            .MaxBy(static candidate => candidate.Model!.Level);
        if (producer?.View is { } view)
            Run(PointOut(producer, view));
        else
            Log.Warning($"{TutorialController.LOG_TAG} unable to find a producer for tutorial component");
    }

    private IEnumerator PointOut(ItemController producer, ItemView view)
    {
        view.CanDrag = false;
        yield return Wait.Seconds(0.2);
        if (Energy < TargetCount)
            Grant(RewardType.ENERGY, TargetCount + 1);
        producer.ProducerForceBestItem = true;
        // So that the first tap gives something.
        EventManager.TriggerEvent(new MergeItemSelectedEvent(producer));
        PointAt(view.Element);
        Darken(view, isInvisible: IsExperienced);
        Say(Above(view, InstructionHeight), view.Element);
    }
}
