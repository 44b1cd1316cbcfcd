namespace Nimbara.Tutorial;

/// <summary>Ends its step when a bubble appears, pays for it, and keeps it from bursting.</summary>
public sealed class TutorialComponentBubbleSpawned : TutorialComponent
{
    private static readonly TimeSpan patience = TimeSpan.FromDays(365);

    public RewardType bubbleUnlockRewardType { get; init; }

    protected override void BeginTutorialStep() => Listening.Add<MergeGridBubbleSpawnedEvent>(e =>
    {
        Grant(bubbleUnlockRewardType, e.ItemController.Model?.BubbleCost ?? 0);
        e.ItemController.KeepBubble(patience);
        Complete();
    });
}
