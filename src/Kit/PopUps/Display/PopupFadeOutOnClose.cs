namespace Nimbara.UI.PopUps;

public sealed class PopupFadeOutOnClose : PopupExitAnimation
{
    public required Group CanvasGroup { get; init; }

    /// <summary>A pop-up that was only hidden may be shown again.</summary>
    protected override void OnOpenAnimation()
    {
        Tweens.Kill(CanvasGroup);
        CanvasGroup.Opacity = 1;
    }

    protected override void Play(float totalAnimationLength)
    {
        CanvasGroup.Enabled = true;
        CanvasGroup.FadeTo(0, totalAnimationLength).Delay(DelayBeforeStart).RealTime();
    }
}
