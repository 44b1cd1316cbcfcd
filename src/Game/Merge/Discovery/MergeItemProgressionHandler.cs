namespace Drennic.Merge;

/// <summary>Remembers which items the player has ever had, and opens the chain of a tree that shows them.</summary>
public sealed class MergeItemProgressionHandler
{
    private readonly Subscriptions subscriptions = new();

    /// <summary>The levels known of each tree, in the order in which they were found.</summary>
    private readonly Dictionary<string, List<int>> progressLookup = [];

    private IReadOnlyList<MergeTreeModel> allMergeTrees = [];

    /// <summary>The item whose chain is to be shown.</summary>
    private ItemModel? itemModelBuffer;

    /// <summary>Whether it was opened from a task that asks for the item.</summary>
    private bool isTask;

    private bool showItemProbability;

    public void Initialize()
    {
        subscriptions.Add<MergeGridUpdatedEvent>(OnMergeGridUpdate);
        subscriptions.Add<MergeItemDisplayTreeEvent>(OnShowMergeItemInfoPopup);
    }

    public void Destroy() => subscriptions.End();

    public void LoadProgression(IReadOnlyList<MergeTreeModel> mergeTrees)
    {
        allMergeTrees = mergeTrees;
        if (GameStateManager.Instance?.ItemProgressionState is not { } state)
            return;
        state.itemProgression = [.. state.itemProgression.OrderBy(item => item.MergeTreeId, StringComparer.Ordinal).ThenBy(item => item.Level)];
        foreach (var item in state.itemProgression)
            CheckItem(item.MergeTreeId, item.Level);
    }

    /// <returns>Whether the item was new.</returns>
    public bool CheckItem(string mergeTreeID, int level)
    {
        if (!progressLookup.TryGetValue(mergeTreeID, out var levels))
            progressLookup[mergeTreeID] = levels = [];
        if (levels.Contains(level))
            return false;
        levels.Add(level);
        return true;
    }

    /// <summary>Adds missing items to the saved list.</summary>
    /// <returns>Whether there were any.</returns>
    public bool UpdateStateFromLookup()
    {
        if (GameStateManager.Instance?.ItemProgressionState is not { } state)
            return false;
        var missing = progressLookup.SelectMany(tree => tree.Value.Select(level => new ItemID(tree.Key, level)))
            .Except(state.itemProgression)
            .ToList();
        state.itemProgression.AddRange(missing);
        return missing.Count > 0;
    }

    /// <summary>Fills the pop-up that was asked for.</summary>
    public void BindView(MergeItemProgressionPopUp view)
    {
        if (itemModelBuffer is not { } item)
            return;
        if (allMergeTrees.LastOrDefault(tree => tree.MergeTreeID == item.MergeTreeID) is { } tree)
            view.Initialize(tree, item.Level, progressLookup.GetValueOrDefault(tree.MergeTreeID) ?? [], allMergeTrees, showItemProbability, isTask);
        else
            Log.Warning($"Progression have no record of merge tree {item.MergeTreeID}");
    }

    private void OnMergeGridUpdate(MergeGridUpdatedEvent e)
    {
        var isNew = e.NewItem is { } item ? CheckItem(item.MergeTreeID, item.Level) : CheckBoard(e.MergeGrid);
        if (isNew && UpdateStateFromLookup())
            _ = GameStateManager.Instance!.ItemProgressionState.Save();
    }

    private bool CheckBoard(MergeGrid board)
    {
        var isNew = false;
        foreach (var tile in board.Tiles)
        {
            if (tile is { IsDefault: true, Item: { IsBubble: false, Model: { } item } })
                isNew |= CheckItem(item.MergeTreeID, item.Level);
        }

        return isNew;
    }

    private void OnShowMergeItemInfoPopup(MergeItemDisplayTreeEvent e)
    {
        var item = e.Model ?? allMergeTrees.FirstOrDefault(tree => tree.MergeTreeID == e.MergeTreeId)?.GetMergeItemByLevel(e.ItemLevel);
        if (item is null)
            return;

        itemModelBuffer = item;
        isTask = e.IsTask;
        showItemProbability = e.Model is null && e.ShowItemProbablity;
        EventManager.TriggerEvent(new PopupShowEvent<MergeItemProgressionHandler>(
            PopupTemplateType.ItemProgression, popupData: new PopupData<MergeItemProgressionHandler>(this),
            forceBlurPanelVisible: e.Model is null, useSafeArea: false));
    }
}
