namespace Nimbara.ScreenRecording;

public sealed class ScreenCapturePreviewTemplate : CapturePreview
{
    public ScreenCapturePreviewTemplate() : this(new PushButton("Share", ButtonTone.White) { Icon = "icons/share" }) { }

    private ScreenCapturePreviewTemplate(PushButton share) : base(isFilm: true, share)
    {
        var player = new FilmPlayer(Picture);
        Components.Add(player);
        Components.Add(new ScreenCapturePreviewPopup
        {
            VideoPlayer = player, ShareButton = share.Button, SaveButton = Save.Button, CloseButton = CloseButton.Button, Saved = ShowSaved,
            NotShared = () => (share.Label.Text, share.Interactable) = ("Can’t share here", false),
        });
    }
}
