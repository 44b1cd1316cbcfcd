namespace Nimbara.ScreenRecording;

/// <summary>
/// Starts and ends a film with the finger on the capture button, and ends it when it has reached its full length.
/// </summary>
public sealed class RecordingButton(ScreenCaptureController controller, CaptureButton button) : Component, IPress, IRelease
{
    private readonly Subscriptions subscriptions = new();
    private float longest = 10;
    private float filmed;
    private bool isHeld, isFilming;

    void IPress.OnPress(PointerEvent pointer)
    {
        isHeld = true;
        controller.OnRecordingButtonPressed();
    }

    void IRelease.OnRelease(PointerEvent pointer)
    {
        if (!isHeld)
            return;
        isHeld = false;
        controller.OnRecordingButtonReleased();
        End();
    }

    protected override void OnCreated()
    {
        controller.OnMaximumVideoDurationRetrieved += seconds => longest = seconds;
        controller.OnRecordingPreparedToStart += OnPrepared;
        controller.OnRecordingStart += OnRecording;
        controller.OnRecordingExit += OnExit;
    }

    protected override void OnUpdate()
    {
        if (!isFilming)
            return;
        filmed += Clock.Delta;
        button.Filmed = filmed / longest;
        if (filmed >= longest)
            End();
    }

    protected override void OnEnabled() => subscriptions.Add<CoreHideUIEvent>(e => button.Opacity = e.Hide && !isFilming ? 0 : 1);

    /// <summary>Ends the film if the player leaves the view, because the interface is hidden while it runs.</summary>
    protected override void OnDisabled()
    {
        subscriptions.End();
        isHeld = false;
        End();
    }

    /// <summary>The player may have let go meanwhile.</summary>
    private void OnPrepared()
    {
        if (isHeld)
            controller.StartRecording();
    }

    private void OnRecording()
    {
        (isFilming, filmed) = (true, 0);
        if (!isHeld)
            End();
    }

    private void OnExit() => (isFilming, button.Filmed) = (false, null);

    private void End()
    {
        if (!isFilming)
            return;
        OnExit();
        controller.StopRecording();
    }
}
