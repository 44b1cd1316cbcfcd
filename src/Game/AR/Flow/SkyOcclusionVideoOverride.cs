namespace Nimbara.AR;

/// <summary>For tests: feeds a video into the sky detection instead of the camera's picture.</summary>
public sealed class SkyOcclusionVideoOverride(DrawnTexture videoRenderTexture) : Component
{
    private SkyOcclusionManager? skyOcclusionManager;

    protected override void OnEnabled() => skyOcclusionManager = Scenes.Get<SkyOcclusionManager>(includeInactive: true);

    protected override void OnUpdate() => skyOcclusionManager?.OverrideCameraImageUpdated(videoRenderTexture);
}
