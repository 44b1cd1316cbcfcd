namespace Nimbara.Tutorial;

/// <summary>Ends its step when a producer has given all, and pays for its refill.</summary>
public sealed class TutorialComponentProducerEmpty : TutorialComponent
{
    public RewardType generatorSpeedUpRewardType { get; init; }

    protected override void BeginTutorialStep() => Listening.Add<MergeGridProducerEmptyEvent>(e =>
    {
        Grant(generatorSpeedUpRewardType, MergeGridController.GetSpeedUpPrice(e.ItemController));
        Complete();
    });
}
