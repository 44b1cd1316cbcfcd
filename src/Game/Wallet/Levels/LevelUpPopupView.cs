using System.Globalization;

/// <summary>A level that was reached, or how far it is to the next one, and what that one gives.</summary>
public sealed class LevelUpPopupView : Component
{
    public required Label LevelText { get; init; }

    public required SceneObject LevelUpPanel { get; init; }

    /// <summary>What the office says about it.</summary>
    public required Label Note { get; init; }

    public required SceneObject ProgressPanel { get; init; }

    public required ProgressionBarView ProgressBar { get; init; }

    /// <summary>Holds a picture of each reward.</summary>
    public required SceneObject Rewards { get; init; }

    public void Configure(LevelUpPopupData data)
    {
        LevelUpPanel.Active = data.ClaimingLevelUp;
        ProgressPanel.Active = !data.ClaimingLevelUp;
        ProgressBar.SetUp(data.XPProgress, data.XPRequired);
        LevelText.Text = string.Create(CultureInfo.InvariantCulture, $"Level {data.Level}");
        if (Assets.TryLoad<string[]>("progression/level-notes", out var notes))
            Note.Text = notes[Math.Max(0, data.Level - 2) % notes.Length];
        if (data.LevelReward is null)
        {
            Log.Warning("Tried to fetch rewards for level, but result was null. Check the rewards have been entered into the sheet and imported.");
            return;
        }

        foreach (var reward in data.LevelReward.Rewards)
        {
            var well = new PictureWell { Picture = { Sprite = AssetLoader.GetRewardSprite(reward) } };
            if (reward.IsCurrency)
                well.Children.Add(new AmountTag(reward.RewardValueInt) { Offset = new(0, 8) });
            Rewards.Children.Add(well);
        }

        Rewards.Active = true;
    }
}
