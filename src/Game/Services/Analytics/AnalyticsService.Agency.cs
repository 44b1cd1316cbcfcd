namespace Nimbara.Analytics;

// What happens on the board, in the story and with the player's money.
public sealed partial class AnalyticsService
{
    public void TrackSessionStart() => Track("nb_session_start");

    public void TrackOpenMergeBoard(
        int space_count, int empty_space_count, int generator_count, int empty_generator_count, int empty_storage_space_count) =>
        Track("open_merge_board", ("space_count", space_count), ("empty_space_count", empty_space_count),
            ("generator_count", generator_count), ("empty_generator_count", empty_generator_count),
            ("empty_storage_space_count", empty_storage_space_count));

    public void TrackLevelUpGenerator(string generator_id, string generator_type, int level) =>
        Track("level_up_generator", ("generator_id", generator_id), ("generator_type", generator_type), ("level", level));

    public void TrackTaskCompleted() => Track("task_complete");

    /// <param name="missionType">Of the player's current mission.</param>
    public void TrackMissionCompleted(string missionType)
    {
        var id = CurrentMissionId;
        SetUserProperty(GAUserProperty.MissionId, id);
        Track("complete_mission", ("mission_type", missionType), ("mission_id", id));
        for (var mission = 1; mission <= EventName.MissionMilestones.Count; mission++)
        {
            if (id == NimbaraUtils.MissionToString(1, mission))
                Track(EventName.MissionMilestones[mission - 1]);
        }
    }

    public void TrackPostMissionRating(bool isPositive) => Track(isPositive ? "rate_us_positive" : "rate_us_negative");

    public void TrackEnterTutorialSequence(string sequenceID, int stepIndex, string version) =>
        Track("tutorial_step", ("tutorial_sequence_id", sequenceID), ("tutorial_step", stepIndex), ("tutorial_version", version));

    public void TrackCompleteTutorialSequence(string sequenceId, string version) =>
        Track("tutorial_sequence_completed", ("tutorial_sequence_id", sequenceId), ("tutorial_version", version));

    /// <summary>The player is stuck.</summary>
    public void TrackTutorialSoftlock(string sequenceId, int step, string version) =>
        Track("tutorial_blocked", ("tutorial_sequence_id", sequenceId), ("tutorial_step", step), ("tutorial_version", version));

    public void TrackLevelUp(int newLevel)
    {
        SetUserProperty(GAUserProperty.PlayerLevel, CurrencyManager.Instance?.PlayerLevel ?? 0);
        Track("level_up", ("new_level", newLevel));
    }

    /// <param name="amount">What was received.</param>
    /// <param name="balance">Before it.</param>
    /// <param name="context">Where it came from.</param>
    public void TrackReceiveEnergy(int amount, int balance, string context) =>
        Track("receive_energy", ("amount", amount), ("balance", balance), ("context", context));

    /// <inheritdoc cref="TrackReceiveEnergy"/>
    public void TrackRecieveXP(int amount, int balance, string context) =>
        Track("receive_xp", ("amount", amount), ("balance", balance), ("context", context));

    public void TrackReceiveUpgrade(string upgrade_id, string display_name, string upgrade_type) =>
        Track("receive_upgrade", ("upgrade_id", upgrade_id), ("display_name", display_name), ("upgrade_type", upgrade_type));

    public void TrackCoinTransaction(int amount, bool hasSpent, string context, string detail)
    {
        SetUserProperty(GAUserProperty.CommonBalance, BalanceOf(CurrencyType.COMMON));
        TrackTransaction("coin_transaction", amount, hasSpent, context, detail);
    }

    public void TrackPremiumTransaction(int amount, bool hasSpent, string context, string detail)
    {
        SetUserProperty(GAUserProperty.PremiumBalance, BalanceOf(CurrencyType.PREMIUM));
        TrackTransaction("premium_transaction", amount, hasSpent, context, detail);
    }

    private void TrackTransaction(string name, int amount, bool hasSpent, string context, string detail) =>
        Track(name, ("amount", amount), ("type", hasSpent ? "spend" : "receive"), ("context", context), ("detail", detail));

    public void TrackEarnedVirtualCurrency(string currencyType, int currencyAmount) =>
        Track(EventName.EarnVirtualCurrency, ("value", currencyAmount), ("virtual_currency_name", currencyType));

    public void TrackSpentVirtualCurrency(string currencyType, int currencyAmount, string purchasedItemName) =>
        Track(EventName.SpendVirtualCurrency,
            ("value", currencyAmount), ("virtual_currency_name", currencyType), ("item_name", purchasedItemName));

    public void TrackOpenShopMenu(string shopId, string context) => Track("open_shop_menu", ("shop_id", shopId), ("context", context));

    public void TrackAdRequest(string rewardType, int rewardAmount, string placement) =>
        Track("ad_request", ("reward_type", rewardType), ("amount", rewardAmount), ("placement", placement));

    public void TrackAdComplete(string rewardType, int rewardAmount, string placement, double revenue) =>
        Track("ad_complete", ("reward_type", rewardType), ("amount", rewardAmount), ("placement", placement), ("revenue", revenue));

    /// <summary>For trying out the pipeline. The cloud gets it twice.</summary>
    public void TrackFoo(int bar, float baz, string boz)
    {
        Track("foo", ("bar", bar), ("baz", baz), ("boz", boz));
        if (gaSink is not null)
            TrackEvent(gaSink, "foo").AddProperty("bar", bar).AddProperty("baz", baz).AddProperty("boz", boz).Send();
    }
}
