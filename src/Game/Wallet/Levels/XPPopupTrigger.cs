namespace Nimbara.Events;

/// <summary>The level badge: levels whose reward is not claimed yet wait here, the oldest first.</summary>
public sealed class XPPopupTrigger : Component
{
    private const string ClaimText = "Claim";
    private const string CloseLevelUpPopupText = "Okay";

    private readonly Subscriptions subscriptions = new();
    private readonly List<LevelUpEvent> waiting = [];

    public Action? OnLevelRewardsUnseen { get; set; }

    public Action? OnAllLevelRewardsWereSeen { get; set; }

    /// <summary>The last level that the player has claimed.</summary>
    public int ClaimedLevel => CurrentLevel - waiting.Count;

    private static int CurrentLevel => CurrencyManager.Instance?.PlayerLevel ?? 0;

    /// <summary>The badge was tapped.</summary>
    public void OnClicked()
    {
        if (waiting is not [var levelUp, ..])
        {
            TriggerInfoPopup();
            return;
        }

        waiting.RemoveAt(0);
        TriggerLevelUpPopup(levelUp);
        if (waiting.Count == 0)
            OnAllLevelRewardsWereSeen?.Invoke();
    }

    protected override void OnStarted()
    {
        QueueUnclaimedLevels(GameStateManager.Instance?.RewardsState.UnclaimedLevels ?? 0);
        if (waiting.Count > 0)
            OnLevelRewardsUnseen?.Invoke();
        subscriptions.Add<LevelUpEvent>(OnLevelUp);
    }

    protected override void OnDestroyed() => subscriptions.End();

    /// <summary>
    /// Only levels with a reward were counted, so the others are passed over. When there are fewer by now, it is the
    /// last levels that wait, with a reward or without.
    /// </summary>
    private void QueueUnclaimedLevels(int count)
    {
        var reached = Enumerable.Range(1, CurrentLevel).Select(static level => new LevelUpEvent(level, RewardOf(level))).ToArray();
        var paying = Array.FindAll(reached, static level => level.LevelReward is not null);
        foreach (var levelUp in (paying.Length < count ? reached : paying).TakeLast(count))
            waiting.Add(levelUp);
    }

    private static RewardModel? RewardOf(int level) =>
        CurrencyManager.Instance is { } wallet && wallet.TryGetLevelReward(level, out var reward) ? reward : null;

    private void OnLevelUp(LevelUpEvent e)
    {
        waiting.Add(e);
        if (waiting.Count == 1)
            OnLevelRewardsUnseen?.Invoke();
    }

    /// <summary>All pop-ups were closed at once, this one among them.</summary>
    private void PutBack(LevelUpEvent levelUp)
    {
        waiting.Insert(0, levelUp);
        if (waiting.Count == 1)
            OnLevelRewardsUnseen?.Invoke();
    }

    private void TriggerLevelUpPopup(LevelUpEvent levelUp) => EventManager.TriggerEvent(new PopupShowEvent<LevelUpPopupData>(
        PopupTemplateType.LevelUpPopup, buttonText: ClaimText, successCallback: () => ClaimLevelUp(levelUp), closeCallback: () => PutBack(levelUp),
        closeOnModalTap: false, showCloseButton: false,
        popupData: new PopupData<LevelUpPopupData>(new LevelUpPopupData(true, 0, 0, levelUp.Level, levelUp.LevelReward))));

    private void ClaimLevelUp(LevelUpEvent levelUp)
    {
        // Closing the pop-up may have put it back just as it was claimed.
        waiting.Remove(levelUp);
        EventManager.TriggerEvent(new LevelUpClaimedEvent());
        if (levelUp.LevelReward is { } reward)
            EventManager.TriggerEvent(new RewardEvent(reward.Rewards, "level_up", RewardManager.RewardPopupType.Alternate));
    }

    private static void TriggerInfoPopup()
    {
        if (CurrencyManager.Instance is not { } wallet)
            return;
        EventManager.TriggerEvent(new PopupShowEvent<LevelUpPopupData>(
            PopupTemplateType.LevelUpPopup, buttonText: CloseLevelUpPopupText,
            popupData: new PopupData<LevelUpPopupData>(
                new LevelUpPopupData(false, wallet.XPGapProgress, wallet.GetXPGapForLevel(CurrentLevel + 1), CurrentLevel, RewardOf(CurrentLevel + 1)))));
    }
}
