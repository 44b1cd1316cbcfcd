namespace Nimbara.Tasks;

/// <summary>A merge task: items asked for, and what they pay.</summary>
public sealed class MergeTaskState
{
    /// <summary>The same item may stand here more than once.</summary>
    public List<MergeTaskItemState> Items { get; set; } = [];

    public List<Reward> TaskRewards { get; set; } = [];

    /// <summary>The merge trees of the producers for which it was made.</summary>
    public List<string> GeneratorsUsed { get; set; } = [];

    /// <summary>Marks what the board has; the first that ask are served first.</summary>
    /// <param name="itemCountOnGrid">By item id. What is marked is taken out of it.</param>
    /// <returns>Whether that changed anything.</returns>
    public bool UpdateItemStates(Dictionary<string, int> itemCountOnGrid)
    {
        var changed = false;
        foreach (var item in Items)
        {
            var count = itemCountOnGrid.GetValueOrDefault(item.ItemId);
            changed |= item.AvailableOnGrid != count > 0;
            item.AvailableOnGrid = count > 0;
            itemCountOnGrid[item.ItemId] = count - 1;
        }

        return changed;
    }

    /// <summary>A task of its own, with nothing marked yet.</summary>
    public MergeTaskState Copy() => new()
    {
        Items = [.. Items.Select(item => new MergeTaskItemState { ItemId = item.ItemId })],
        TaskRewards = [.. TaskRewards.Select(reward => new Reward(reward.RewardType, reward.RewardValueInt, reward.RewardValueString))],
        GeneratorsUsed = [.. GeneratorsUsed],
    };
}
