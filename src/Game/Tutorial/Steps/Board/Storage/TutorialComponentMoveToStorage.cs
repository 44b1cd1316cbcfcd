using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Shows how to put something into the drawer. Sits on the drawer's button.</summary>
public sealed class TutorialComponentMoveToStorage : TutorialBoardComponent
{
    private Button? storageButton;
    private ItemView? itemToMove;

    /// <summary>Locked meanwhile.</summary>
    public Button? mapButton { get; init; }

    protected override void BeginTutorialStep()
    {
        storageButton = Owner.Get<Button>();
        Listening.Add<ItemMovedToStorageEvent>(_ => Complete());
        Listening.Add<MergeGridUpdatedEvent>(_ =>
        {
            // It was dropped elsewhere, or is gone.
            if (itemToMove is { HasItem: false })
                EnterTutorialStep();
        });
    }

    protected override void EnterTutorialStep()
    {
        StopRoutines();
        Run(PointOut());
    }

    protected override void ExitTutorialStep()
    {
        LetGo();
        RemoveDarkening();
        HideDrag();
        storageButton?.Enabled = true;
    }

    private IEnumerator PointOut()
    {
        yield return Wait.Seconds(0.2);
        LetGo();
        // What has no partner to merge with, and then the item of the lowest level, is missed least. Stars and credits are there to be taken.
        var items = ItemsOnBoard().FindAll(static item => item is { IsBubble: false, IsResource: false, Model.IsGenerator: false });
        itemToMove = items.MinBy(static item => (FindMatchFor(item) is not null, item.Model!.Level))?.View;
        if (itemToMove is null || Scenes.Get<ItemStorageManager>() is { IsStorageFull: true })
        {
            Complete();
            yield break;
        }

        storageButton?.Enabled = false;
        mapButton?.Interactable = false;
        itemToMove.IsAllowedToMergeAndSwap = false;
        Say(Above(itemToMove, 230), itemToMove.Element);
        ShowDrag(itemToMove, Element);
        Darken(itemToMove.Element, scale: 0.9f, partner: Element);
    }

    private void LetGo()
    {
        if (itemToMove.Exists())
            itemToMove.IsAllowedToMergeAndSwap = true;
    }
}
