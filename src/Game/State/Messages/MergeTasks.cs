using System.ComponentModel;
using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>The merge tasks on offer, and those that the current mission still has in store.</summary>
[ProtoContract]
public sealed class MergeTasks : Extensible, IStateMessage<MergeTasksState>
{
    [ProtoMember(1)]
    public List<MergeTask> ActiveTasks { get; set; } = [];

    /// <summary>Tasks made since the current mission began.</summary>
    [ProtoMember(2)]
    public int MissionTaskCount { get; set; }

    [ProtoMember(3)]
    public List<MergeTask> TaskOverride { get; set; } = [];

    public MergeTasksState ToClientState() => new()
    {
        ActiveTasks = [.. ActiveTasks.Select(ParseStateToPB)],
        MissionTaskCount = MissionTaskCount,
        TaskOverrides = [.. TaskOverride.Select(ParseStateToPB)],
    };

    /// <summary>Reads a task, in spite of the name.</summary>
    public static MergeTaskState ParseStateToPB(MergeTask task) => new()
    {
        Items = [.. task.ItemRequirments.Select(id => new MergeTaskItemState { ItemId = id })],
        TaskRewards = [.. task.TaskRewards.Select(reward => new Nimbara.Rewards.Reward((RewardType)reward.RewardType, reward.RewardValueInt, reward.RewardValueString))],
        GeneratorsUsed = task.GeneratorsUsed,
    };
}

[ProtoContract]
public sealed class MergeTask : Extensible
{
    /// <summary>The ids of the items that it asks for.</summary>
    [ProtoMember(1)]
    public List<string> ItemRequirments { get; set; } = [];

    [ProtoMember(2)]
    public List<Reward> TaskRewards { get; set; } = [];

    /// <summary>The merge trees of the producers for which it was made.</summary>
    [ProtoMember(3)]
    public List<string> GeneratorsUsed { get; set; } = [];
}

[ProtoContract]
public sealed class Reward : Extensible
{
    [ProtoMember(1)]
    public int RewardType { get; set; }

    [ProtoMember(2)]
    public int RewardValueInt { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string RewardValueString { get; set; } = "";
}
