namespace Nimbara.UI.PopUps;

public sealed class PopupFadeOutOnClose : PopupExitAnimation
{
    public required Group CanvasGroup { get; init; }

    /// <summary>One that only hid comes back as it was.</summary>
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
