namespace Nimbara.UI;

/// <summary>What a reward pop-up shows.</summary>
/// <param name="RewardEvent">The rewards and their title.</param>
/// <param name="IsBundle">They come as one closed package.</param>
public sealed record RewardPopupData(RewardEvent RewardEvent, bool IsBundle);
