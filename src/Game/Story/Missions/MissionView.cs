using System.Globalization;

namespace Nimbara.Story;

/// <summary>The note of the person who gives a mission: what it is about, how far it is, and what it pays.</summary>
public sealed class MissionView : View
{
    private readonly List<MissionProgressView> spawnedMissionButtonViews = [];
    private MissionPopupData? shown;

    public required ProgressionBarView ProgressionBar { get; init; }

    /// <summary>Holds the bar.</summary>
    public required SceneObject ProgressionPanel { get; init; }

    public required Label MissionName { get; init; }

    public required Label MissionDescription { get; init; }

    /// <summary>Who speaks, above the description.</summary>
    public required Label HostName { get; init; }

    /// <summary>Carries what the host says.</summary>
    public required SpeechBubble SpeechBubble { get; init; }

    public required Picture HeroImage { get; init; }

    /// <summary>What is asked for: a currency, or a thing.</summary>
    public required Picture RequiredItemImage { get; init; }

    public required SceneObject RewardContainer { get; init; }

    /// <summary>Hidden if there are no rewards to show.</summary>
    public required SceneObject RewardPanel { get; init; }

    /// <summary>Carries a <see cref="CurrencyAmountView"/>.</summary>
    public required Func<Element> RewardUnitTemplate { get; init; }

    /// <summary>The main button, which completes the mission, or sends the player to the merge board.</summary>
    public required SceneObject CompleteButton { get; init; }

    /// <summary>Only closes.</summary>
    public required SceneObject GoButton { get; init; }

    /// <summary>Holds the cells of the chapter's missions.</summary>
    public required SceneObject PipsContainer { get; init; }

    /// <summary>Carries a <see cref="MissionProgressView"/>.</summary>
    public required Func<Element> MissionButtonTemplate { get; init; }

    public required Label ChapterNameText { get; init; }

    public required Label NumericProgressText { get; init; }

    public required SFXTrigger SfxMissionCollect { get; init; }

    public required SFXTrigger SfxWin { get; init; }

    private static StoryState? Story => GameStateManager.Instance?.StoryState;

    public void Configure(MissionPopupData data)
    {
        shown = data;
        SetPopupInformation(data.MissionModel, data.ReadyToComplete, data.FirstTimeShowingMission);
        PipsContainer.Active = data is { MissionStoryState: not null, Chapter: not null, FirstTimeShowingMission: false };
        if (data is { MissionStoryState: { } story, Chapter: { } chapter })
        {
            if (PipsContainer.Active)
                RenderMissionButtons(story, chapter);
            ChapterNameText.Text = chapter.ChapterName;
            ShowPlace(story, data.MissionModel.MissionID);
        }

        EventManager.TriggerEvent(new CoreSetExtraButtonsVisibleEvent(false));
        if (!CompleteButton.TryGet<Button>(out var button))
            return;
        button.Clicked.Add((data.FirstTimeShowingMission ? SfxWin : SfxMissionCollect).Play);
        // The button leads to the merge board if there is anything to earn there.
        if (data is { FirstTimeShowingMission: true, MissionModel.Requirement.Value: > 0 })
            button.Clicked.Add(new GameModeEventTrigger(GameMode.MERGE).TriggerEvent);
    }

    /// <summary>Also called when the pop-up was closed in another way.</summary>
    protected override void OnDestroyed()
    {
        if (shown is not null)
            EventManager.TriggerEvent(new CoreSetExtraButtonsVisibleEvent(true));
    }

    private void SetPopupInformation(MissionModel model, bool ready, bool firstTime)
    {
        // A companion mission is no part of the chapter.
        var entry = model == shown?.MissionModel ? shown.MissionState : null;
        if (entry is null && Story?.TryFindMission(model.MissionID, out entry) != true)
            Log.Warning($"Could not load state for mission with id [{model.MissionID}]");
        MissionName.Text = model.MissionName;
        MissionDescription.Text = model.Description;
        SpeechBubble.Owner.Active = entry is not { IsLocked: true } && !(firstTime && shown is { HasJustBeenIntroduced: true });
        ShowHost(model);
        ShowRewards(model);
        ConfigureProgressBar(model, entry, ready, firstTime);
        CompleteButton.Active = firstTime || entry is { IsComplete: true, AreRewardsClaimed: false }
            || (entry is { IsComplete: false, IsLocked: false } && ready);
        GoButton.Active = !CompleteButton.Active && entry is { InProgress: true };
    }

    private void ShowPlace(StoryState story, string missionID)
    {
        var place = story.missions.FindIndex(mission => mission.MissionID == missionID) + 1;
        NumericProgressText.Text = string.Create(CultureInfo.InvariantCulture, $"{(place > 0 ? place : story.missions.Count)}/{story.missions.Count}");
    }

    private void ShowHost(MissionModel model)
    {
        if (model.HostCharacter is not { } host)
        {
            Log.Warning($"No host defined for mission {model.MissionID}");
            return;
        }

        if (AssetLoader.TryLoadSprite(host.GetSpriteSheet, host.GetExpressionName(ExpressionType.Hero), out var portrait))
            HeroImage.Sprite = portrait;
        SpeechBubble.Tint = host.UIColor;
        HostName.Text = host.DisplayName;
        HostName.Color = host.NameColor;
    }

    private void ShowRewards(MissionModel model)
    {
        foreach (var unit in RewardContainer.GetAllInChildren<CurrencyAmountView>())
            unit.Owner.Destroy();
        var color = model.MissionType == MissionType.COMPANION ? GameParameters.Current.CompanionMissionColor : GameParameters.Current.StoryMissionColor;
        var rewards = model.Rewards.MissionRewards.FindAll(static reward => reward.IsShown);
        foreach (var reward in rewards)
        {
            var unit = RewardContainer.AddChild(RewardUnitTemplate()).Get<CurrencyAmountView>()!;
            unit.RewardType = reward.RewardType;
            unit.SetColor(color);
            unit.Set(AssetLoader.GetRewardSprite(reward), string.Create(CultureInfo.InvariantCulture, $"x{reward.RewardValueInt:#,0}"));
            unit.CurrencyValue.Owner.Active = reward.IsCurrency;
        }

        RewardPanel.Active = rewards.Count > 0;
    }

    private void ConfigureProgressBar(MissionModel model, MissionState? entry, bool ready, bool firstTime)
    {
        var required = (int)model.Requirement.Value;
        if (model.CompanionMissionRequirements is [var asked, ..])
        {
            required = asked.Count;
            AssetLoader.LoadItemSprite(RequiredItemImage, asked.Item);
        }
        else
        {
            RequiredItemImage.Key = CurrencyLook.PictureOf(model.Requirement.Type);
        }

        ProgressionPanel.Active = required > 0;
        if (entry is { IsComplete: true } || ready && entry is not { IsLocked: true })
            // Nobody has completed what they have only just heard of, even if they can pay for it at once.
            ProgressionBar.SetupCompleteView(firstTime ? string.Create(CultureInfo.InvariantCulture, $"{required:#,0}/{required:#,0}") : "MISSION COMPLETED!");
        else
            ProgressionBar.SetUp(entry is { IsLocked: false } && model == shown!.MissionModel ? shown.MissionProgression : 0, required);
    }

    private void RenderMissionButtons(StoryState story, ChapterModel chapter)
    {
        foreach (var (index, state) in story.missions.Index())
        {
            var pip = PipsContainer.AddChild(MissionButtonTemplate()).Get<MissionProgressView>()!;
            spawnedMissionButtonViews.Add(pip);
            var isSpecial = chapter.TryFindMission(state.MissionID, out var mission) && mission.IsSpecial;
            pip.Configure(state.MissionID, state, MissionButtonCallback, index + 1, isSpecial,
                isSpecial && mission!.Rewards.MissionRewards is [.., var last] ? AssetLoader.GetRewardSprite(last) : null);
        }
    }

    /// <summary>Shows another mission of the chapter. The main button still belongs to the one that the pop-up was opened for.</summary>
    private void MissionButtonCallback(string missionID)
    {
        if (shown?.Chapter is not { } chapter || !chapter.TryFindMission(missionID, out var mission) || Story is not { } story || !story.TryFindMission(missionID, out var entry))
            return;
        ShowPlace(story, missionID);
        spawnedMissionButtonViews.ForEach(pip => pip.HandleAnyMissionSelected(missionID));
        SetPopupInformation(mission, !entry.IsComplete && CurrencyManager.Instance?.CanPurchase(mission.Requirement) == true, firstTime: false);
        // If there is no close button, this is the only way out.
        if (Owner.GetInParents<PopupDisplay>() is { CloseButton.Active: false })
            (CompleteButton.Active, GoButton.Active) = (true, false);
    }
}
