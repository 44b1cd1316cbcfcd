namespace Nimbara.ScreenRecording;

/// <summary>Shows the button for photos and films if they are switched on.</summary>
public sealed class ScreenCaptureManager(SceneObject screenRecordingUI) : Component
{
    public void ToggleScreenRecordingFeature() => screenRecordingUI.Active = !screenRecordingUI.Active;

    protected override void OnEnabled() => screenRecordingUI.Active = ConfigService.Read<bool>(ConfigKey.EnableARScreenshotFeature);
}
