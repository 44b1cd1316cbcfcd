namespace Nimbara.Rewards;

/// <summary>Unlocks a feature of the game, or a part of the player's device or drone.</summary>
public sealed class Upgrade
{
    public UpgradeId UpgradeID { get; init; }

    public string DisplayName { get; init; } = "";

    public UpgradeType UpgradeType { get; init; }

    public string Description { get; init; } = "";
}
