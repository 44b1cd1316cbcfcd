namespace Nimbara.Leaderboards;

/// <summary>The results of a cycle, and its rewards.</summary>
public sealed class LeaderboardResultsView : View
{
    private List<Reward> rewardsToGive = [];

    public required Label ResultsText { get; init; }

    /// <summary>Holds the pictures of what is won.</summary>
    public required Element Rewards { get; init; }

    public void Configure(ProcessedLeaderboardData data)
    {
        var playerName = GameStateManager.Instance!.PlayerOptions.PlayerName;
        if (data.FindEntryWithName(playerName) is not { } entry)
        {
            Log.Warning($"Current player with name {playerName} is not in this leaderboard!");
            return;
        }

        ResultsText.Text = FormattableString.Invariant(
            $"The event is over!\nYour group finished in TIER {data.Tier} with {data.GroupScore} points!\nYou finished #{entry.Position} in your group with {entry.Score} points.");
        rewardsToGive = data.RewardsFor(playerName);
        Rewards.Children.Add([.. rewardsToGive.Select(static reward => new LeaderboardGift(reward, Palette.Mist))]);
    }

    /// <summary>Shows what the results have paid, once, whatever closes them.</summary>
    public void ClaimRewardsOnClick()
    {
        var rewards = rewardsToGive;
        rewardsToGive = [];
        if (rewards.Count > 0)
            EventManager.TriggerEvent(new RewardEvent(rewards, rewardPopupType: RewardManager.RewardPopupType.Alternate) { IsGranted = true });
    }
}
