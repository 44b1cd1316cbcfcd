using Drennic.Currency;
using Drennic.Merge;
using Nimbara.Rewards;

namespace Nimbara.Tasks;

/// <summary>The card of a merge task.</summary>
public sealed class MergeTaskUnitView : View
{
    public Action? OnCompletePressed { get; set; }

    public Action<ItemModel>? OnItemPressed { get; set; }

    /// <summary>What flies to the wallet when the task is claimed.</summary>
    public RewardType TaskRewardRewardType { get; set; } = RewardType.COMMON;

    /// <summary>Follows what the board has.</summary>
    public void UpdateRequirement(IReadOnlyList<MergeTaskItemState> itemsState, bool readyToComplete) { }

    public void UpdateRewardSprite(CurrencyType currencyType) { }

    /// <summary>Plays the claim, and leaves the list.</summary>
    public void DestroyAndClearTask() => Owner.Destroy();
}
