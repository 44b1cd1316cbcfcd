namespace Drennic.Merge;

// What happens to an item that is dragged over the board and dropped on a tile.
public sealed partial class MergeGridController
{
    /// <summary>Whether the dragged item can go into the one that lies there, on an open or on a locked tile.</summary>
    public static bool CanMerge(ItemController onBoard, ItemController dragged) =>
        dragged is { IsEmpty: false, IsBubble: false } && MayMergeAndSwap(dragged) && !IsUnlockedChest(dragged)
        && CanMergeWith(onBoard, dragged.Model!);

    /// <summary>The same for an item that is not on the board yet.</summary>
    public static bool CanMerge(ItemController itemOnBoard, ItemModel newItemModel) =>
        !newItemModel.IsChest && CanMergeWith(itemOnBoard, newItemModel);

    private static bool CanMergeWith(ItemController onBoard, ItemModel item) =>
        onBoard is { IsBubble: false, Model: { IsMaxLevel: false } model } && MayMergeAndSwap(onBoard) && !IsUnlockedChest(onBoard)
        && model.Equals(item);

    private static bool MayMergeAndSwap(ItemController item) => item.View is not { IsAllowedToMergeAndSwap: false };

    private static bool IsUnlockedChest(ItemController item) =>
        item is { Model.IsChest: true, ChestUnlockStatus: ChestUnlockingStatus.ChestStatusUnlocked };

    /// <summary>What two of an item become; null when the content knows nothing.</summary>
    private ItemModel? Merge(ItemModel itemModel)
    {
        if (Model.GetMergeTree(itemModel.MergeTreeID) is not { } tree)
        {
            Log.Error("Merge tree not found.");
            return null;
        }

        View?.OnMerge();
        return tree.GetMergeItemByLevel(itemModel.Level + 1);
    }

    private void OnItemDropped(MergeItemCollisionEvent e)
    {
        var dragged = e.Item;
        if (MergeGrid.GetTile(e.GridPosition) is not { } tile)
        {
            Log.Warning($"Tile was not found at {e.GridPosition}");
            return;
        }

        if (tile.IsHidden)
            dragged.Drop();
        else if (tile.IsItemPlaceable)
            Move(dragged, tile);
        else if (tile.Item == dragged)
            dragged.Drop();
        else if (CanMerge(tile.Item, dragged) && Merge(tile.Item.Model!) is { } result)
            Merge(dragged, tile, result);
        else if (!tile.IsLocked)
            Swap(dragged, tile);
        else
            dragged.Drop();
    }

    private void Move(ItemController dragged, TileController tile)
    {
        if (dragged.View is { CanOnlyMerge: true })
        {
            dragged.Drop();
            return;
        }

        tile.SetItem(dragged.Model, dragged.SaveStateData());
        tile.Item.Drop();
        dragged.Clear(resetStartPosition: true);
        TellUpdate();
    }

    private void Swap(ItemController dragged, TileController tile)
    {
        if (MergeGrid.GetTile(dragged.GridPosition) is not { } origin)
            return;
        if (!CanSwap(dragged) || !CanSwap(tile.Item))
        {
            dragged.Drop();
            tile.Item.View?.ResetLocalPosition();
            tile.Item.View?.ReturnToTile();
            return;
        }

        var (outgoing, outgoingState) = (tile.Item.Model, tile.Item.SaveStateData());
        tile.Item.Clear(resetStartPosition: true);
        tile.SetItem(dragged.Model, dragged.SaveStateData());
        tile.Item.View?.PlaySwapAnimation(useMousePos: true);
        dragged.Clear(resetStartPosition: false);
        origin.SetItem(outgoing, outgoingState);
        origin.Item.View?.PlaySwapAnimation(useMousePos: false);
        TellUpdate();

        static bool CanSwap(ItemController item) => item.View is not ({ CanOnlyMerge: true } or { IsAllowedToMergeAndSwap: false });
    }

    private void Merge(ItemController dragged, TileController tile, ItemModel result)
    {
        // Rolled while both items still hold their tiles, so that no reward lands there.
        RollRewardAfterMerge(tile.Item);
        var wasUnlocking = tile.Item.IsChestUnlocking || dragged.IsChestUnlocking;
        Replace(dragged, tile, result);

        // Asked now, because the next update marks the item as known.
        var firstTimeCreated = GameStateManager.Instance?.ItemProgressionState is { } known
            && !known.itemProgression.Contains(new ItemID(result));
        Open(tile);
        EventManager.TriggerEvent(new MergeGridUpdatedEvent(MergeGrid, result, newItemFromMerge: true,
            firstTimeCreated: firstTimeCreated, newItemView: tile.Item.View));
        FinishMerge(tile, result, tile.GridPosition);

        if (result.IsChest && wasUnlocking)
            UseChest(tile.Item, allowBoardFullPopUp: true);
        if (result.IsGenerator)
            PreloadSpritesFromGeneratorItemModel(result);
    }

    private void RollRewardAfterMerge(ItemController item)
    {
        if (Chance.Value < item.Model!.RewardOnMergeChance)
            RewardAfterMerge(item);
    }

    /// <summary>Puts the result where the second item lay, and takes the first one away.</summary>
    private void Replace(ItemController dragged, TileController tile, ItemModel result)
    {
        tile.Item.Clear(resetStartPosition: true);
        tile.SetItem(result);
        tile.Item.CheckIfShouldShowGeneratorBackground(TileStatus.DEFAULT);
        tile.Item.Merge();
        dragged.Clear(resetStartPosition: true);
        tile.Item.FillGenerator();
    }

    private void Open(TileController tile)
    {
        if (tile.IsLocked)
            tile.UpdateTileStatus(TileStatus.DEFAULT);
        UnlockAdjacentTiles(tile.GridPosition);
    }

    private void FinishMerge(TileController tile, ItemModel result, Vector2Int bubbleOrigin)
    {
        EventManager.TriggerEvent(new MergeItemDeselectEvent());
        HandleBubbleSpawn(result, bubbleOrigin);
        EventManager.TriggerEvent(new MergeSaveGridEvent(0));
        if (result.IsProducer)
            HandleGeneratorUnlockOrLevelUp(tile);
    }

    /// <summary>Uncovers what lies around a place.</summary>
    private void UnlockAdjacentTiles(Vector2Int position)
    {
        foreach (var tile in MergeGrid.GetAdjacentTiles(position, onlyEmpty: false))
        {
            if (tile.IsHidden)
                tile.UpdateTileStatus(TileStatus.LOCKED);
        }

        TellUpdate();
    }

    /// <summary>Scatters what the merge shook loose around an item, as far as there is room.</summary>
    private void RewardAfterMerge(ItemController itemController)
    {
        if (itemController.Model is not { } item || !Upgrades.IsOpen(UpgradeId.UNLOCK_MERGE_REWARDS))
            return;

        for (var turn = 0; turn < item.RewardLootSpawnCount; turn++)
        {
            if (MergeGrid.GetEmptyTile(itemController.GridPosition, adjacentOnly: false) is not { } tile)
                return;
            if (item.RewardLootTable?.Roll() is not { } odds || FindItem(odds) is not { } reward)
                continue;

            tile.SetItem(reward, tileOfOrigin: MergeGrid.GetTile(itemController.GridPosition));
            if (reward.IsProducer)
                HandleGeneratorUnlockOrLevelUp(tile);
            TellNewItem(reward);
        }
    }

    /// <summary>With luck, puts a copy of the new item in a bubble near where it came from.</summary>
    private void HandleBubbleSpawn(ItemModel newItem, Vector2Int origGridPos)
    {
        if (newItem.BubbleSpawnChance <= 0 || !Upgrades.IsOpen(UpgradeId.UNLOCK_MERGE_ITEM_BUBBLES)
            || Chance.Value >= newItem.BubbleSpawnChance
            || MergeGrid.GetEmptyTile(origGridPos, adjacentOnly: false) is not { } tile)
            return;

        tile.SetItem(newItem, new ItemState { IsBubble = true }, MergeGrid.GetTile(origGridPos));
        TellNewItem(newItem);
        EventManager.TriggerEvent(new MergeGridBubbleSpawnedEvent(tile.Item));
    }

    private static void HandleGeneratorUnlockOrLevelUp(TileController tile)
    {
        if (tile.Item.Model is { } item)
            AnalyticsService.Current.TrackLevelUpGenerator(item.ItemID, item.MergeTreeID, item.Level);
    }

    /// <summary>The item that a drop table names, or null when the content has none.</summary>
    private ItemModel? FindItem(ItemOdds odds) => Model.GetMergeTree(odds.MergeTreeID)?.GetMergeItemByLevel(odds.Level);

    private void OnItemHover(MergeItemHoverEvent e)
    {
        if (MergeGrid.GetTile(e.GridPosition) is not { IsEmpty: false, Item.View: { } view } tile)
            return;

        if (!tile.IsHidden && CanMerge(tile.Item, e.Item))
        {
            e.Item.View.AddHoverTile(tile);
            view.SetLockOverride(true);
        }
        else if (tile.IsDefault)
        {
            view.PlayNudgeAnimation(e.Item.View.Owner);
        }
    }

    /// <summary>Undoes every effect of hovering, because another item may lie there by now.</summary>
    private void OnItemHoverEnd(MergeItemHoverEndEvent e)
    {
        if (MergeGrid.GetTile(e.GridPosition) is not { Item.View: { } view } tile)
            return;
        e.Item.View.RemoveHoverTile(tile);
        view.SetLockOverride(false);
        view.ResetLocationAfterNudge();
    }
}
