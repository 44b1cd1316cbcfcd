using System.Collections;

namespace Nimbara.ScreenRecording;

/// <summary>
/// Takes a photo of the screen after a tap on the button, or a film while it is held. Both are shown before they are
/// saved.
/// </summary>
public sealed partial class ScreenCaptureController(Camera arCamera) : Component
{
    private const string LogTag = "<color=green>[ScreenCaptureController]</color> ";
    private const string VideoCaptureType = "video";
    private const string PhotoCaptureType = "photo";
    private const string FieldPhotoName = "FieldPhoto";
    private const float HoldForVideo = 1.5f;

    private readonly Subscriptions subscriptions = new();
    private bool isRecordingButtonPressed;
    private float holdTime;
    private CreatureController? arLockedCreatureController;
    private ScreenshotMetadata? screenshotMetadata;

    public event Action? OnRecordingUnsupported;

    /// <summary>The player has allowed it, and <see cref="StartRecording"/> may be called.</summary>
    public event Action? OnRecordingPreparedToStart;

    public event Action? OnRecordingStart;

    /// <summary>The recording has ended, in whatever way.</summary>
    public event Action? OnRecordingExit;

    public event Action<float>? OnMaximumVideoDurationRetrieved;

    /// <summary>Whether the button is held for a film.</summary>
    public bool IsVideoRecording { get; private set; }

    public ScreenPicture? PhotoCapturedTexture { get; private set; }

    /// <summary>The path of the photo without its extension.</summary>
    public string PhotoUrl { get; private set; } = "";

    private static bool IsScreenRecordingEnabled => ConfigService.Read<bool>(ConfigKey.EnableScreenRecording);

    public void OnRecordingButtonPressed() => isRecordingButtonPressed = true;

    public void OnRecordingButtonReleased()
    {
        var wasVideo = IsVideoRecording;
        (isRecordingButtonPressed, holdTime) = (false, 0);
        if (wasVideo)
        {
            IsVideoRecording = false;
            return;
        }

        Log.Info("Take Screenshot");
        Run(TakePhoto());
    }

    /// <summary>Hides or shows everything that lies over the picture.</summary>
    public void ToggleGameUI(bool toggle)
    {
        EventManager.TriggerEvent(new CoreHideUIEvent(!toggle));
        EventManager.TriggerEvent(new CoreToggleRenderPassFeatureEvent(toggle));
    }

    /// <returns>Whether both the photo and its metadata were saved.</returns>
    public bool SavePhoto()
    {
        if (PhotoCapturedTexture is not { } photo || screenshotMetadata is not { } metadata || PhotoUrl.Length == 0)
            return false;
        var (picture, text) = (PhotoUrl + ".png", PhotoUrl + ".json");
        if (!Disk.Try(Write, $"{LogTag}The photo could not be saved"))
        {
            RemovePhoto(picture, text);
            return false;
        }

        EventManager.TriggerEvent(new ARScreenCapturedEvent(picture, metadata));
        Log.Info($"Screenshot captured and saved at: {PhotoUrl}");
        return true;

        void Write()
        {
            photo.SavePng(picture);
            File.WriteAllText(text, metadata.ToJson());
        }
    }

    /// <summary>Drops the photo, unless it has been saved.</summary>
    public void DiscardPhoto()
    {
        (PhotoUrl, screenshotMetadata, PhotoCapturedTexture) = ("", null, null);
        EventManager.TriggerEvent(new ToggleArInstructions(true));
    }

    protected override void OnEnabled()
    {
        if (IsScreenRecordingEnabled)
            PrepareRecorder();
        subscriptions.Add<ARTargetLockEvent>(e => arLockedCreatureController = e.targetedCreature);
        subscriptions.Add<PopupOpenPhotoCapturePreviewEvent>(_ => ShowPreview(PopupTemplateType.PhotoCapturePreviewPopup, "Photo Capture popup", DiscardPhoto));
    }

    protected override void OnUpdate()
    {
        if (!IsScreenRecordingEnabled || !isRecordingButtonPressed || holdTime >= HoldForVideo)
            return;
        holdTime += Clock.Delta;
        IsVideoRecording = holdTime >= HoldForVideo;
        if (IsVideoRecording)
            PrepareRecording();
    }

    protected override void OnDisabled()
    {
        if (IsScreenRecordingEnabled)
            ReleaseRecorder();
        subscriptions.End();
        // A finger that still holds the button when the view closes is not released there.
        (isRecordingButtonPressed, IsVideoRecording, holdTime) = (false, false, 0);
    }

    private IEnumerator TakePhoto()
    {
        ToggleGameUI(false);
        EventManager.TriggerEvent(new ToggleArInstructions(false));
        try
        {
            yield return Wait.EndOfFrame;
            PhotoCapturedTexture = ScreenPicture.Take();
            CreateScreenshotMetadata();
            EventManager.TriggerEvent(new PopupOpenPhotoCapturePreviewEvent());
        }
        finally
        {
            // Also when the photo's folder cannot be made, or nobody could go on.
            ToggleGameUI(true);
        }

        AnalyticsService.Current.TrackCapture(PhotoCaptureType);
    }

    private void CreateScreenshotMetadata()
    {
        var creature = FindVisibleCreature();
        var metadata = new ScreenshotMetadata();
        if (creature is not null)
        {
            metadata.CreatureType = creature.CreatureType;
            if (creature.View.Owner.GetInParents<CreatureAIView>()?.AiController is { } flight)
                metadata.CreatureLocation = new PhotoLocation(flight.CreaturesLocation.Latitude, flight.CreaturesLocation.Longitude);
        }

        screenshotMetadata = metadata;
        var name = FormattableString.Invariant($"{Clock.Now.Ticks}_{creature?.CreatureType.ToString() ?? FieldPhotoName}");
        PhotoUrl = Path.Combine(Directory.CreateDirectory(GameParameters.Current.ScreenshotFolderPath).FullName, name);
    }

    /// <summary>The creature that the tracker is locked on, if it is in the picture.</summary>
    private CreatureController? FindVisibleCreature() =>
        arLockedCreatureController is { } creature && creature.View.Exists()
        && GraphicsUtil.IsScreenSpacePosOnScreen(arCamera.ToScreen(creature.View.Owner.Position)) ? creature : null;

    private void ShowPreview(PopupTemplateType template, string id, Action closed) => EventManager.TriggerEvent(
        new PopupShowEvent<ScreenCaptureController>(template, id: id, closeCallback: closed, popupData: new(this)));

    private static void RemovePhoto(params ReadOnlySpan<string> files)
    {
        foreach (var file in files)
            Disk.Try(() => File.Delete(file), $"{LogTag}{file} is left");
    }
}
