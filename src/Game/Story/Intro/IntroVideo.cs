namespace Nimbara;

/// <summary>Plays the intro over the whole screen when a feature asks for it. The player can skip it.</summary>
public sealed class IntroVideo : Component
{
    private VideoPlayerUtil? videoPlayer;

    public required SceneObject VideoScreen { get; init; }

    public required Button SkipButton { get; init; }

    /// <summary>Says that the sound comes later: the game is silent meanwhile.</summary>
    public required SceneObject SoundOnIndicator { get; init; }

    protected override void OnCreated()
    {
        VideoScreen.Active = false;
        ShowHints(false);
        SkipButton.Clicked.Add(Skip);
        SkipButton.Owner.Add(new BackKey(Skip));
        EventManager.SubscribeEventListener<CoreShowIntroVideoEvent>(OnShowIntroVideo);
    }

    protected override void OnDestroyed()
    {
        EventManager.UnsubscribeEventListener<CoreShowIntroVideoEvent>(OnShowIntroVideo);
        if (videoPlayer is not null)
            Sounds.IsMuted = false;
    }

    private void OnShowIntroVideo(CoreShowIntroVideoEvent e)
    {
        EventManager.TriggerEvent(new CoreHideUIEvent(true));
        ShowHints(true);
        Sounds.IsMuted = true;
        videoPlayer = Owner.Add(new VideoPlayerUtil());
        videoPlayer.Play(VideoScreen, e.VideoUrl, wasPlayedToEnd => End(wasPlayedToEnd, e.Callback));
    }

    private void Skip()
    {
        ShowHints(false);
        videoPlayer?.Stop();
        AnalyticsService.Current.TrackIntroVideoSkipped();
    }

    private void End(bool wasPlayedToEnd, Action? callback)
    {
        ShowHints(false);
        videoPlayer?.Destroy();
        videoPlayer = null;
        Sounds.IsMuted = false;
        if (wasPlayedToEnd)
            AnalyticsService.Current.TrackIntroVideoViewed();
        callback?.Invoke();
    }

    private void ShowHints(bool shown) => SkipButton.Owner.Active = SoundOnIndicator.Active = shown;
}
