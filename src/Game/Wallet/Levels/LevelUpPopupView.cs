/// <summary>A level that was reached, or how far it is to the next one.</summary>
public sealed class LevelUpPopupView : Component
{
    public required NextLevel ProgressPanel { get; init; }

    public required LevelUpMoment LevelUpPanel { get; init; }

    public void Configure(LevelUpPopupData data)
    {
        LevelUpPanel.Active = data.ClaimingLevelUp;
        ProgressPanel.Active = !data.ClaimingLevelUp;
        if (data.LevelReward is null)
            Log.Warning("Tried to fetch rewards for level, but result was null. Check the rewards have been entered into the sheet and imported.");
        var rewards = data.LevelReward?.Rewards ?? [];
        if (data.ClaimingLevelUp)
            LevelUpPanel.Show(data.Level, rewards);
        else
            ProgressPanel.Show(data.Level, data.XPProgress, data.XPRequired, rewards);
    }
}
