using System.Globalization;

namespace Nimbara.Analytics;

/// <summary>Tells what happens in the game, one event at a time: <c>AnalyticsService.Current.TrackLevelUp(level)</c>.</summary>
public sealed class AnalyticsService : Singleton<AnalyticsService>
{
    private static readonly AnalyticsService nobody = new();

    /// <summary>The running service, else one that nobody listens to.</summary>
    public static AnalyticsService Current => Instance ?? nobody;

    /// <summary>Some events are only told of a player's first run. Known once the progress is loaded.</summary>
    public bool FirstTimePlayer { get; set; }

    public void TrackSessionStart() => Track("nb_session_start");

    public void TrackARModeEntered() => Track("ar_mode_entered");

    public void TrackPostMissionRating(bool isPositive) => Track(isPositive ? "rate_us_positive" : "rate_us_negative");

    public void TrackGameComplete() => TrackFirstRun("initial_game_complete");

    public void TrackIntroVideoSkipped() => TrackFirstRun("intro_video_skipped");

    public void TrackIntroVideoViewed() => TrackFirstRun("intro_video_viewed");

    /// <param name="size">In megabytes.</param>
    public void TrackAssetBundleStart(float size) => TrackFirstRun("asset_bundle_start", ("asset_bundle_size", size));

    /// <inheritdoc cref="TrackAssetBundleStart"/>
    public void TrackAssetBundleComplete(float size) => TrackFirstRun("asset_bundle_complete", ("asset_bundle_size", size));

    public void TrackLevelUp(int newLevel) => Track("level_up", ("new_level", newLevel));

    /// <param name="missionType">Of the player's current mission.</param>
    public void TrackMissionCompleted(string missionType)
    {
        var id = GameStateManager.Instance?.StoryState.currentMissionID ?? "";
        Track("complete_mission", ("mission_type", missionType), ("mission_id", id));
        if (NimbaraUtils.TryParseMissionId(id, out _, out var mission) && mission <= 12 && id == NimbaraUtils.MissionToString(1, mission))
            Track(string.Create(CultureInfo.InvariantCulture, $"mission_{mission:00}_complete"));
    }

    public void TrackTaskCompleted() => Track("task_complete");

    public void TrackLevelUpGenerator(string generator_id, string generator_type, int level) =>
        Track("level_up_generator", ("generator_id", generator_id), ("generator_type", generator_type), ("level", level));

    public void TrackOpenMergeBoard(
        int space_count, int empty_space_count, int generator_count, int empty_generator_count, int empty_storage_space_count) =>
        Track("open_merge_board", ("space_count", space_count), ("empty_space_count", empty_space_count),
            ("generator_count", generator_count), ("empty_generator_count", empty_generator_count),
            ("empty_storage_space_count", empty_storage_space_count));

    public void TrackCoinTransaction(int amount, bool hasSpent, string context, string detail) =>
        TrackTransaction("coin_transaction", amount, hasSpent, context, detail);

    public void TrackPremiumTransaction(int amount, bool hasSpent, string context, string detail) =>
        TrackTransaction("premium_transaction", amount, hasSpent, context, detail);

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

    public void TrackAdComplete(string rewardType, int rewardAmount, string placement, double revenue) =>
        Track("ad_complete", ("reward_type", rewardType), ("amount", rewardAmount), ("placement", placement), ("revenue", revenue));

    /// <summary>Heard, but told to nobody.</summary>
    public void TrackContentLoadError(FailedContentOperation operation) { }

    public void TrackPermissions(string permission, bool result)
    {
        if (permission == Permissions.FineLocation)
            Track(result ? "permission_location_granted" : "permission_location_denied");
        Track("permission_requested", ("permission_name", permission), ("permission_result", result));
    }

    private static void TrackTransaction(string name, int amount, bool hasSpent, string context, string detail) =>
        Track(name, ("amount", amount), ("type", hasSpent ? "spend" : "receive"), ("context", context), ("detail", detail));

    private void TrackFirstRun(string name, params ReadOnlySpan<(string Name, object Value)> properties)
    {
        if (FirstTimePlayer)
            Track(name, properties);
    }

    private static void Track(string name, params ReadOnlySpan<(string Name, object Value)> properties)
    {
        var text = $"<color=#5DA5C9>[Analytics]</color> {name}";
        foreach (var property in properties)
            text += string.Create(CultureInfo.InvariantCulture, $" {property.Name}={property.Value}");
        Log.Info(text);
    }
}
