namespace Nimbara.Tutorial;

/// <summary>Ends its step when there is a chest on the board.</summary>
public sealed class TutorialComponentChestSpawned : TutorialBoardComponent
{
    protected override void BeginTutorialStep()
    {
        Listening.Add<MergeGridUpdatedEvent>(e =>
        {
            if (ItemsOn(e.MergeGrid).Exists(IsChest))
                Complete();
        });
        RefreshBoard();
    }
}
