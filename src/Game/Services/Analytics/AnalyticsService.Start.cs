namespace Nimbara.Analytics;

// How far a new player gets. Most of it is only sent during the first run.
public sealed partial class AnalyticsService
{
    private const string LocationPermissionNameIos = "iOS Location";
    private const string LocationPermissionNameAndroid = Permissions.FineLocation;

    public void TrackGameStart() => TrackFirstRun("initial_game_start");

    public void TrackGameComplete() => TrackFirstRun("initial_game_complete");

    /// <param name="size">In megabytes.</param>
    public void TrackAssetBundleStart(float size) => TrackFirstRun("asset_bundle_start", ("asset_bundle_size", size));

    /// <inheritdoc cref="TrackAssetBundleStart"/>
    public void TrackAssetBundleComplete(float size) => TrackFirstRun("asset_bundle_complete", ("asset_bundle_size", size));

    public void TrackIntroVideoSkipped() => TrackFirstRun("intro_video_skipped");

    public void TrackIntroVideoViewed() => TrackFirstRun("intro_video_viewed");

    /// <summary>Listened for, but not reported.</summary>
    public void TrackContentLoadError(FailedContentOperation operation) { }

    public void TrackPermissions(string permission, bool result)
    {
        if (permission is LocationPermissionNameIos or LocationPermissionNameAndroid)
            Track(result ? "permission_location_granted" : "permission_location_denied");
        Track("permission_requested", ("permission_name", permission), ("permission_result", result));
    }

    private void TrackFirstRun(string name, params ReadOnlySpan<(string Name, Variant Value)> properties)
    {
        if (FirstTimePlayer)
            Track(name, properties);
    }
}
