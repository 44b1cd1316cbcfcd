namespace Nimbara.AR;

/// <summary>For tests: lets something else than the phone's camera be the picture in which the sky is sought.</summary>
public sealed class SkyOcclusionVideoOverride(DrawnTexture videoRenderTexture) : Component
{
    private SkyOcclusionManager? skyOcclusionManager;

    protected override void OnEnabled() => skyOcclusionManager = Scenes.Get<SkyOcclusionManager>(includeInactive: true);

    protected override void OnUpdate() => skyOcclusionManager?.OverrideCameraImageUpdated(videoRenderTexture);
}
