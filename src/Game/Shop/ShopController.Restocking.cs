namespace Nimbara.Shop;

// Restocks the shelves.
public sealed partial class ShopController
{
    /// <summary>The restocking timers, which have the ids of their shelves.</summary>
    private readonly List<Operation> groupTimerLookup = [];

    /// <summary>Restores the saved stock, as far as the catalogue still has the items.</summary>
    private void LoadShopState(ShopState state)
    {
        Log.Info($"{LOG_TAG} Load shop state.");
        shopState = state;
        if (state.Groups.Exists(group => !Model.TryGetGroupDefinitionByID(group.groupShopID, out _)))
        {
            Log.Warning($"{LOG_TAG} Shop group state invalid, reset shop state.");
            shopState = new ShopState();
        }

        foreach (var group in Model.ShopGroups)
            LoadGroupState(group);
        foreach (var group in shopState.Groups)
            StartTimer(group);
        Save();
        Log.Info($"{LOG_TAG} Shop state load complete.");
    }

    private void LoadGroupState(ShopGroupDefinition group)
    {
        if (!shopState.TryGetGroupStateByID(group.groupShopID, out var state))
        {
            Log.Info($"{LOG_TAG} Create new group state {group.groupShopID}");
            state = new ShopGroupState { groupShopID = group.groupShopID };
            state.RestartTimer(group);
            shopState.Groups.Add(state);
        }
        else if (group.RefreshSpan > TimeSpan.Zero
            && (state.refreshTimerState is not { } timer || timer.Duration != group.RefreshSpan.Ticks || !(timer.StartTime <= SimulationTime.Time)))
        {
            // Also when the player's clock was set back, or the restock would be late by as much.
            Log.Info($"{LOG_TAG} Reset refresh op for {group.groupShopID}");
            state.RestartTimer(group);
        }

        if (state.items.Values.FirstOrDefault(item => !group.TryGetItemDefinitionByID(item.itemShopID, out _)) is { } unknown)
        {
            Log.Warning($"{LOG_TAG} Shop item [{unknown.itemShopID}] state no longer valid. Removing group state for [{group.groupShopID}].");
            state.items.Clear();
        }

        foreach (var item in group.ShopItems)
        {
            var stock = new ShopItemState { itemShopID = item.itemShopID, remainingItems = item.stockAmount };
            if (state.items.TryAdd(item.itemShopID.ItemID ?? "", stock))
                Log.Info($"{LOG_TAG} Add item {item.itemShopID.ItemID} to state for group {group.groupShopID}");
        }
    }

    private Operation? StartTimer(ShopGroupState group)
    {
        if (group.refreshTimerState is not { IsValid: true, Duration: > 0 } state)
            return null;
        var timer = new StringRegenOperation(state, group.groupShopID.GroupID ?? "");
        if (state.Recurring)
            timer.OnRestart += OnRefresh;
        else
            timer.OnOperationComplete += OnOperationEnds;
        groupTimerLookup.Add(timer);
        return timer;
    }

    private Operation? FindTimer(ShopID group) => groupTimerLookup.Find(timer => timer.Id == group.GroupID);

    /// <summary>Fills a shelf again.</summary>
    private void OnRefresh(string groupId)
    {
        var id = new ShopID(groupId, "");
        if (!TryGetGroupState(id, out var state))
            return;
        if (!Model.TryGetGroupDefinitionByID(id, out var group))
        {
            Log.Error($"{LOG_TAG} group definition not found for {id}");
            return;
        }

        foreach (var stock in state.items.Values.ToArray())
        {
            if (group.TryGetItemDefinitionByID(stock.itemShopID, out var item))
            {
                stock.remainingItems = item.stockAmount;
                continue;
            }

            Log.Warning($"No item definition in model for [{stock.itemShopID}]. Not restocking and will remove from shop state item list.");
            state.items.Remove(stock.itemShopID.ItemID ?? "");
        }

        var timer = FindTimer(id);
        if (state.refreshTimerState is { } saved)
            timer?.StoreToSaveData(saved);
        OpenView?.GetGroupViewByID(id)?.UpdateView(timer, state);
        if (!group.IsDebug)
            Save();
    }

    /// <summary>Removes a shelf that is not restocked.</summary>
    private void OnOperationEnds(string groupId)
    {
        var id = new ShopID(groupId, "");
        if (TryGetGroupState(id, out _))
            OpenView?.GetGroupViewByID(id)?.Owner.Active = false;
    }

    /// <summary>The player pays for an early restock.</summary>
    private void OnRefreshShopGroupPurchase(RefreshShopGroupPurchaseEvent e)
    {
        if (!Model.TryGetGroupDefinitionByID(e.ShopGroupID, out var group))
        {
            Log.Error($"{LOG_TAG} shop group definition not found for {e.ShopGroupID}");
            return;
        }

        if (group.RefreshCost.Count == 0 || !TryGetGroupState(e.ShopGroupID, out var state) || state.IsFull(group)
            || !Pay(group.RefreshPrice(state.RefreshCounter, e.TimerOperation)))
            return;
        Sounds.Play("restock");
        OnRefresh(group.groupShopID.GroupID ?? "");
        if (state.RefreshCounter < group.RefreshCost.Count - 1)
            state.RefreshCounter++;

        if (group.RefreshSpan > TimeSpan.Zero)
        {
            Log.Info($"{LOG_TAG} Reset refresh op for {group.groupShopID}");
            state.RestartTimer(group);
        }

        if (FindTimer(group.groupShopID) is { } old)
        {
            old.Destroy();
            groupTimerLookup.Remove(old);
        }

        var timer = StartTimer(state);
        if (OpenView?.GetGroupViewByID(group.groupShopID) is { } view)
        {
            if (timer is not null)
                view.UpdateView(timer, state);
            view.RefreshGroupShopItem.SetTimer(timer);
        }

        Save();
    }

    private bool TryGetGroupState(ShopID id, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out ShopGroupState? state)
    {
        if (shopState.TryGetGroupStateByID(id, out state))
            return true;
        Log.Error($"{LOG_TAG} group state not found for {id}");
        return false;
    }
}
