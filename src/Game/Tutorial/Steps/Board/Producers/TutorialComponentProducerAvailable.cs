namespace Nimbara.Tutorial;

/// <summary>Ends its step when there is a generator on the board.</summary>
public sealed class TutorialComponentProducerAvailable : TutorialBoardComponent
{
    protected override void BeginTutorialStep()
    {
        Listening.Add<MergeGridUpdatedEvent>(e =>
        {
            if (ItemsOn(e.MergeGrid).Exists(static item => item.Model!.IsGenerator))
                Complete();
        });
        RefreshBoard();
    }
}
