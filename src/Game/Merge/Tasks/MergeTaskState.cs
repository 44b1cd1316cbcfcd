using Nimbara.Rewards;

namespace Nimbara.Tasks;

/// <summary>A merge task: items asked for, and what they pay.</summary>
public sealed class MergeTaskState
{
    /// <summary>The same item may stand here more than once.</summary>
    public List<MergeTaskItemState> Items { get; set; } = [];

    public List<Reward> TaskRewards { get; set; } = [];

    /// <summary>The merge trees of the producers for which it was made.</summary>
    public List<string> GeneratorsUsed { get; set; } = [];
}
