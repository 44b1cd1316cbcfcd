namespace Nimbara.Events;

/// <summary>Lets a button play the intro video again. Without a video it hides itself.</summary>
public sealed class PlayIntroVideoTrigger : Component
{
    private string? videoUrl;

    protected override void OnCreated()
    {
        videoUrl = ConfigService.Read<string>(ConfigKey.IntroVideoUrl);
        if (!string.IsNullOrEmpty(videoUrl))
            return;
        Log.Warning("Intro video url is not available.");
        Owner.Active = false;
    }

    public void TriggerIntroVideo()
    {
        EventManager.TriggerEvent(new PopupCloseAllPopupsEvent());
        EventManager.TriggerEvent(new CoreShowIntroVideoEvent(videoUrl!, static () => EventManager.TriggerEvent(new CoreHideUIEvent(false))));
    }
}
