namespace Nimbara.ScreenRecording;

/// <summary>Shows the photo that was just taken, and keeps it when the player wants to.</summary>
public sealed class PhotoCapturePreviewPopup : Component
{
    public required Picture PhotoPreviewImage { get; init; }

    public required Button DiscardButton { get; init; }

    public required Button SaveButton { get; init; }

    /// <summary>Shows the player that it was saved.</summary>
    public required Action Saved { get; init; }

    public void Configure(ScreenCaptureController controller)
    {
        DiscardButton.Clicked.Add(() => DiscardPhoto(controller));
        SaveButton.Clicked.Add(() => SavePhoto(controller));
        ShowPhotoPreview(controller);
    }

    public void ShowPhotoPreview(ScreenCaptureController controller)
    {
        if (!controller.IsVideoRecording)
            PhotoPreviewImage.Sprite = controller.PhotoCapturedTexture?.Sprite;
    }

    public void DiscardPhoto(ScreenCaptureController controller) => controller.DiscardPhoto();

    public void SavePhoto(ScreenCaptureController controller)
    {
        if (controller.SavePhoto())
            Saved();
    }
}
