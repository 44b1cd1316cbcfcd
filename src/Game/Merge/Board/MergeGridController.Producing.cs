namespace Drennic.Merge;

// What generators and resources give, and what becomes of bubbles.
public sealed partial class MergeGridController
{
    /// <summary>Puts one item of a producer on the board, for energy unless it works by itself.</summary>
    public bool ClaimItemFromProducer(ItemController producer, bool allowBoardFullPopUp)
    {
        if (producer.Model is not { } generator || FindRoom(producer, allowBoardFullPopUp) is not { } tile
            || SpawnWanted(producer, generator) is not { } item)
            return false;
        if (!generator.DoesNotRequireEnergy && !PayEnergy())
        {
            producer.ShowNoEnergyEffect(mergeGridSize.X);
            return false;
        }

        producer.ProducerForceBestItem = false;
        Give(producer, item, tile);
        producer.View?.PlaySpawnerPulse();
        producer.DecrementProducedItemCount();
        TellNewItem(item);
        return true;
    }

    /// <summary>Takes one item out of a chest, a box or a temporary generator. A locked chest asks to be unlocked.</summary>
    public bool UseChest(ItemController chestItem, bool allowBoardFullPopUp)
    {
        if (chestItem.Model is not { IsGenerator: true, IsTypeOfProducer: false } generator || !IsOpen(chestItem, generator)
            || FindRoom(chestItem, allowBoardFullPopUp) is not { } tile || Spawn(generator) is not { } item
            || generator.IsTempGen && !PayEnergy())
            return false;

        Give(chestItem, item, tile);
        if (item.IsProducer)
            HandleGeneratorUnlockOrLevelUp(tile);
        chestItem.DecrementChestItemCount();
        TellNewItem(item);
        return true;
    }

    private bool IsOpen(ItemController chestItem, ItemModel generator)
    {
        if (!generator.IsChest || chestItem.ChestUnlockStatus == ChestUnlockingStatus.ChestStatusUnlocked)
            return true;
        if (chestItem.IsChestUnlocking)
            chestItem.ShowChestUnlockingEffect(mergeGridSize.X);
        else if (Lessons.Knows(TutorialSequenceID.CHEST_SEQUENCE))
            EventManager.TriggerEvent(new MergeGridRequestChestUnlockEvent(chestItem));
        return false;
    }

    private TileController? FindRoom(ItemController generator, bool allowBoardFullPopUp)
    {
        var tile = MergeGrid.GetEmptyTile(generator.GridPosition, adjacentOnly: false);
        if (tile is null && allowBoardFullPopUp)
            generator.ShowBoardFullEffect(mergeGridSize.X);
        return tile;
    }

    private bool PayEnergy() => CurrencyManager.Instance?.SpendCurrency(
        Model.EnergyCostForItemSpawn, context: "", detail: "", showPopUpIfPurchaseFails: true) ?? false;

    private void Give(ItemController generator, ItemModel item, TileController tile) =>
        tile.SetItem(item, tileOfOrigin: MergeGrid.GetTile(generator.GridPosition));

    private ItemModel? SpawnWanted(ItemController producer, ItemModel generator) =>
        producer.ProducerForceBestItem ? SpawnHighestLevelFromItemModel(generator) : Spawn(generator);

    /// <summary>What a generator gives: by its drop table, or the first item of its own tree.</summary>
    private ItemModel? Spawn(ItemModel itemModel)
    {
        if (itemModel.GeneratorDropTable is not { } table)
            return Model.GetMergeTree(itemModel.MergeTreeID)?.GetMergeItemByLevel(1);
        return table.Roll() is { } odds ? FindItem(odds) : null;
    }

    private ItemModel? SpawnHighestLevelFromItemModel(ItemModel itemModel) =>
        itemModel.GeneratorDropTable?.OddsTable.GetList().LastOrDefault() is { } best ? FindItem(best) : Spawn(itemModel);

    private void OnInventorySpawn(MergeItemInventorySpawnEvent e)
    {
        if (e.Item.HasProducedItems)
            SpawnAutoProducerItem(e.Item);
    }

    /// <summary>One item that an automatic producer gives by itself, onto one of its neighbours.</summary>
    private void SpawnAutoProducerItem(ItemController itemController)
    {
        if (itemController is not { Model: { } generator, IsBubble: false }
            || MergeGrid.GetTile(itemController.GridPosition) is not { IsDefault: true }
            || MergeGrid.GetEmptyTile(itemController.GridPosition, adjacentOnly: true) is not { } tile)
            return;

        if (!itemController.HasAutoProducedItems)
        {
            itemController.View?.StopHexParticleEffect();
            itemController.View?.PauseStatusEffectPulse();
            return;
        }

        if (Spawn(generator) is not { } item)
            return;
        itemController.View?.PlaySpawnerPulse();
        Give(itemController, item, tile);
        itemController.DecrementProducedItemCount();
        TellNewItem(item);
    }

    /// <summary>Pays a resource into the wallet.</summary>
    private void CollectResource(ItemController item)
    {
        if (item.Model is not { } resource)
            return;
        EventManager.TriggerEvent(new AwaitCurrencyAnimationEvent(resource.ResourceAmount.Type, item.View?.Sprite));
        EventManager.TriggerEvent(new CurrencyAddEvent(resource.ResourceAmount));
        item.Clear(resetStartPosition: true);
        EventManager.TriggerEvent(new MergeItemDeselectEvent());
        // A task may have asked for it, and the saved board must not pay it again.
        EventManager.TriggerEvent(new MergeGridUpdateRequestEvent(false));
    }

    private void OnRequestChestUnlock(MergeGridRequestChestUnlockEvent e)
    {
        var chest = e.ItemController;
        if (chest.ChestUnlockStatus != ChestUnlockingStatus.ChestStatusLocked)
            return;

        if (IsChestOnGridUnlocking)
        {
            chest.ShowChestUnlockDisabledEffect(mergeGridSize.X);
            return;
        }

        if (!chest.ChestUnlockStart())
            return;
        EventManager.TriggerEvent(new MergeItemSelectedEvent(chest));
        EventManager.TriggerEvent(new MergeSaveGridEvent(0));
        chest.ShowChestUnlockStartEffect();
    }

    private void OnBubbleBurst(MergeGridBubbleBurstEvent e)
    {
        var position = e.ItemController.GridPosition;
        e.ItemController.Clear(resetStartPosition: true);
        if (position == selectedGridPosition)
            EventManager.TriggerEvent(new MergeItemDeselectEvent());
        TellUpdate();

        var tuning = MergeGameConfig.Current;
        var rest = isEndOfTheContent ? tuning.BubbleBurstItemForEndGame : tuning.BubbleBurstItem;
        if (!Model.MergeTreeModelList.TryGetMergeItem(rest, out var item))
        {
            Log.Warning($"Unabled to find bubble burst item [{rest}]");
            return;
        }

        MergeGrid.GetTile(position)?.SetItem(item);
        TellNewItem(item);
    }
}
