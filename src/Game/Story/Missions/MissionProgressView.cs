using System.Globalization;

namespace Nimbara.Story;

/// <summary>One mission of the chapter, as a cell of a honeycomb.</summary>
public sealed class MissionProgressView : Component
{
    private string missionID = "";
    private Action<string>? buttonCallback;

    public required Shape BackgroundImage { get; init; }

    public required Label NumberText { get; init; }

    public required SceneObject CompletedCheckImage { get; init; }

    public required SceneObject LockImage { get; init; }

    public required SceneObject SelectedReticleImage { get; init; }

    /// <summary>The reward of a special mission.</summary>
    public required Picture RewardIcon { get; init; }

    /// <param name="id">The id of the mission.</param>
    /// <param name="state">The player's progress in it.</param>
    /// <param name="callback">Gets the id when the cell is pressed.</param>
    /// <param name="number">Its place in the chapter, from 1.</param>
    /// <param name="isSpecial">Whether its reward is shown from the start.</param>
    /// <param name="rewardSprite">The picture of that reward.</param>
    public void Configure(string id, MissionState state, Action<string> callback, int number, bool isSpecial, Sprite? rewardSprite)
    {
        (missionID, buttonCallback) = (id, callback);
        BackgroundImage.Fill = state.IsComplete ? Palette.OkGround : isSpecial ? Palette.YellowLight : state.IsLocked ? Palette.Mist : Palette.Yellow;
        SelectedReticleImage.Active = state.InProgress;
        CompletedCheckImage.Active = state.IsComplete;
        LockImage.Active = state.IsLocked && !isSpecial;
        NumberText.Text = number.ToString(CultureInfo.InvariantCulture);
        NumberText.Owner.Active = !state.IsLocked && (!isSpecial || state.IsComplete);
        RewardIcon.Sprite = rewardSprite;
        RewardIcon.Owner.Active = isSpecial && rewardSprite is not null && !state.IsComplete;
    }

    public void OnMissionButtonPress() => buttonCallback?.Invoke(missionID);

    public void HandleAnyMissionSelected(string id) => SelectedReticleImage.Active = id == missionID;
}
