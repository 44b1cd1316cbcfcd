namespace Nimbara.UI;

/// <summary>What a reward pop-up shows.</summary>
/// <param name="RewardEvent">The rewards and their title.</param>
/// <param name="IsBundle">They come as one closed package.</param>
/// <param name="ItemOf">The item of the board that a reward gives, if it gives one.</param>
public sealed record RewardPopupData(RewardEvent RewardEvent, bool IsBundle, Func<Reward, ItemModel?> ItemOf);
