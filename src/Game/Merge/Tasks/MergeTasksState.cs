namespace Nimbara.Tasks;

/// <summary>The merge tasks on offer, and those that the current mission still has in store.</summary>
public sealed class MergeTasksState : FeatureState<V1.MergeTasks>
{
    public List<MergeTaskState> ActiveTasks { get; set; } = [];

    /// <summary>Tasks made since the current mission began.</summary>
    public int MissionTaskCount { get; set; }

    /// <summary>Authored tasks that are not handed out yet.</summary>
    public List<MergeTaskState> TaskOverrides { get; set; } = [];

    public override V1.MergeTasks ToProtoBufV1() => new()
    {
        ActiveTasks = [.. ActiveTasks.Select(Write)],
        MissionTaskCount = MissionTaskCount,
        TaskOverride = [.. TaskOverrides.Select(Write)],
    };

    private static V1.MergeTask Write(MergeTaskState task) => new()
    {
        ItemRequirments = [.. task.Items.Select(item => item.ItemId)],
        TaskRewards = [.. task.TaskRewards.Select(reward => new V1.Reward
        {
            RewardType = (int)reward.RewardType,
            RewardValueInt = reward.RewardValueInt,
            RewardValueString = reward.RewardValueString ?? "",
        })],
        GeneratorsUsed = [.. task.GeneratorsUsed],
    };
}
