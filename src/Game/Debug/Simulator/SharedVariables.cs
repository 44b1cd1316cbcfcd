namespace Nimbara.Simulator;

// The objects that the bot's tasks share to reach the game.
public sealed class SharedMergeGridManager : SharedVariable<MergeGridManager>
{
    public static implicit operator SharedMergeGridManager(MergeGridManager value) => new() { Value = value };
}

public sealed class SharedMergeGridController : SharedVariable<MergeGridController>
{
    public static implicit operator SharedMergeGridController(MergeGridController value) => new() { Value = value };
}

public sealed class SharedRewardManager : SharedVariable<RewardManager>
{
    public static implicit operator SharedRewardManager(RewardManager value) => new() { Value = value };
}

public sealed class SharedGiftController : SharedVariable<GiftController>
{
    public static implicit operator SharedGiftController(GiftController value) => new() { Value = value };
}

public sealed class SharedStoryManager : SharedVariable<StoryManager>
{
    public static implicit operator SharedStoryManager(StoryManager value) => new() { Value = value };
}

public sealed class SharedMergeTaskManager : SharedVariable<MergeTaskManager>
{
    public static implicit operator SharedMergeTaskManager(MergeTaskManager value) => new() { Value = value };
}

public sealed class SharedItemStorageManager : SharedVariable<ItemStorageManager>
{
    public static implicit operator SharedItemStorageManager(ItemStorageManager value) => new() { Value = value };
}
