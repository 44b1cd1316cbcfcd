namespace Nimbara.Tutorial;

/// <summary>Ends its step when no gift waits any more.</summary>
public sealed class TutorialComponentGiftClaim : TutorialComponent
{
    protected override void BeginTutorialStep() => Listening.Add<GiftQueueUpdatedEvent>(e =>
    {
        if (e.QueueSize == 0)
            Complete();
    });
}
