namespace Nimbara.Tutorial;

/// <summary>Makes sure that the player has something of a merge tree, and makes room for it.</summary>
public sealed class TutorialComponentGiftItem : TutorialComponent
{
    public ItemModel? itemToGift_Dev { get; init; }

    public ItemModel? itemToGift_Staging { get; init; }

    /// <summary>Nothing is given while anything of this merge tree is on the board.</summary>
    public string mergeTreeItemIDToSerach { get; init; } = "";

    /// <summary>Merge trees whose items are replaced, to make room.</summary>
    public List<string> mergeTreeItemIDToRemove { get; init; } = [];

    public ItemModel? itemToExpireInto_Dev { get; init; }

    public ItemModel? itemToExpireInto__Staging { get; init; }

    private static bool IsDevelopment => PrefsUtil.GetBool(PrefsUtil.DEV_STORY);

    private ItemModel? itemToGift => IsDevelopment ? itemToGift_Dev : itemToGift_Staging;

    private ItemModel? itemToExpireInto => IsDevelopment ? itemToExpireInto_Dev : itemToExpireInto__Staging;

    protected override void BeginTutorialStep()
    {
        EventManager.TriggerEvent(new MergeGridInfoRequestEvent(Prepare));
        if (GameStateManager.Instance?.StoryState.companionMission is { Status: StoryStateEnum.IN_PROGRESS })
            EventManager.TriggerEvent(new RemoveCompanionMissionEvent());
        if (!Upgrades.IsOpen(UpgradeId.UNLOCK_SICK_CREATURES))
        {
            GameStateManager.Instance?.RewardsState.UnlockUpgrade(UpgradeId.UNLOCK_SICK_CREATURES);
            EventManager.TriggerEvent(new UnlockUpgradeEvent(UpgradeId.UNLOCK_SICK_CREATURES));
        }

        Complete();
    }

    private void Prepare(MergeGrid board)
    {
        if (board.GetItemsByMergeTreeID(mergeTreeItemIDToSerach, allowLockedOrHidden: true, allowBubbleItem: false).Count == 0)
            EventManager.TriggerEvent(new AddGiftEvent(itemToGift));
        foreach (var id in mergeTreeItemIDToRemove.Where(static id => !string.IsNullOrEmpty(id)))
        {
            foreach (var item in board.GetItemsByMergeTreeID(id, allowLockedOrHidden: true, allowBubbleItem: true))
                ChangeItemIntoCrystals(board, item);
        }
    }

    private void ChangeItemIntoCrystals(MergeGrid mergeGrid, ItemController item)
    {
        var tile = mergeGrid.GetTile(item.GridPosition);
        item.Clear(resetStartPosition: true);
        EventManager.TriggerEvent(new MergeGridUpdatedEvent(mergeGrid));
        tile?.SetItem(itemToExpireInto);
        EventManager.TriggerEvent(new MergeGridUpdatedEvent(mergeGrid, newItem: itemToExpireInto));
    }
}
