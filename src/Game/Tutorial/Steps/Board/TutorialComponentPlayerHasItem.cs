using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Ends its step when the player has so many of an item, or of a merge tree, on the board.</summary>
public class TutorialComponentPlayerHasItem : TutorialBoardComponent
{
    /// <summary>Such as "wellies_4", or "wellies" for any of them.</summary>
    public string ItemID { get; init; } = "";

    public int TargetCount { get; init; }

    protected virtual void PlayerHasEnough() => Complete();

    protected virtual void PlayerDoesNotHaveEnough() { }

    protected override void BeginTutorialStep()
    {
        Listening.Add<MergeGridUpdatedEvent>(e =>
        {
            if (ItemsOn(e.MergeGrid).Count(item => !item.IsBubble && IsMeant(item.Model!)) >= TargetCount)
                PlayerHasEnough();
            else
                PlayerDoesNotHaveEnough();
        });
        Run(Look());
    }

    private static IEnumerator Look()
    {
        yield return Wait.RealSeconds(0.01);
        RefreshBoard();
    }

    private bool IsMeant(ItemModel item) => ItemID.Contains('_') ? item.ItemID == ItemID : item.MergeTreeID == ItemID;
}
