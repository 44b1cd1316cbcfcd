namespace Nimbara.Rewards;

/// <summary>The features that the story opens one by one.</summary>
public static class Upgrades
{
    /// <summary>Nothing is open before a game is loaded.</summary>
    public static bool IsOpen(UpgradeId upgrade) => GameStateManager.Instance?.RewardsState.IsUnlocked(upgrade) ?? false;
}
