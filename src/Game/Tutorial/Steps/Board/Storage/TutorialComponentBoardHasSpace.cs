namespace Nimbara.Tutorial;

/// <summary>Ends its step when there is room on the board, also for all gifts that wait.</summary>
public sealed class TutorialComponentBoardHasSpace : TutorialBoardComponent
{
    private int giftQueueSize;

    public int SpaceNeeded { get; init; } = 1;

    protected override void BeginTutorialStep()
    {
        Listening.Add<GiftQueueUpdatedEvent>(e => giftQueueSize = e.QueueSize);
        // Adds nothing, but makes the stack report its size.
        EventManager.TriggerEvent(new AddGiftEvent(null));
        Listening.Add<MergeGridUpdatedEvent>(e =>
        {
            if (e.MergeGrid.GetEmptyTilesCount() >= Math.Max(SpaceNeeded, giftQueueSize))
                Complete();
        });
        RefreshBoard();
    }
}
