using System.Globalization;
using Nimbara.AssetManagement;

namespace Nimbara.Analytics;

/// <summary>Tells what happens in the game, one event at a time. Whoever reports tests first that the service exists.</summary>
public sealed class AnalyticsService : Singleton<AnalyticsService>
{
    /// <summary>Some events are only told of a player's first run.</summary>
    public bool FirstTimePlayer { get; init; }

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

    /// <summary>Heard, but told to nobody.</summary>
    public void TrackContentLoadError(FailedContentOperation operation) { }

    public void TrackPermissions(string permission, bool result)
    {
        if (permission == Permissions.FineLocation)
            Track(result ? "permission_location_granted" : "permission_location_denied");
        Track("permission_requested", ("permission_name", permission), ("permission_result", result));
    }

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
