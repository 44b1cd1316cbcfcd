namespace Nimbara.UI.PopUps;

public sealed class PopupFadeOutOnClose : PopupAnimation
{
    public required Group CanvasGroup { get; init; }

    public bool PlayOnSuccess { get; init; } = true;

    public bool PlayOnNormalClose { get; init; } = true;

    /// <summary>In seconds.</summary>
    public float DelayBeforeStart { get; init; }

    protected override void OnCreated()
    {
        PopupDisplay.OpenAnimationEvent += OnOpenAnimation;
        if (PlayOnSuccess)
            PopupDisplay.SuccessAnimationEvent += PlayFadeOutAnimation;
        if (PlayOnNormalClose)
            PopupDisplay.CloseAnimationEvent += PlayFadeOutAnimation;
    }

    protected override void OnDestroyed()
    {
        PopupDisplay.OpenAnimationEvent -= OnOpenAnimation;
        PopupDisplay.SuccessAnimationEvent -= PlayFadeOutAnimation;
        PopupDisplay.CloseAnimationEvent -= PlayFadeOutAnimation;
    }

    /// <summary>One that only hid comes back as it was.</summary>
    protected override void OnOpenAnimation()
    {
        Tweens.Kill(CanvasGroup);
        CanvasGroup.Opacity = 1;
    }

    private void PlayFadeOutAnimation(float totalAnimationLength)
    {
        CanvasGroup.Enabled = true;
        CanvasGroup.FadeTo(0, totalAnimationLength).Delay(DelayBeforeStart).RealTime();
    }
}
