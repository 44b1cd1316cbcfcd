namespace Nimbara.UI.PopUps;

/// <summary>The panel draws back a little, and leaves to the side.</summary>
public sealed class PopupSlideOutOnClose : PopupAnimation
{
    public required Element PanelRect { get; init; }

    public bool PlayOnSuccess { get; init; } = true;

    public bool PlayOnNormalClose { get; init; } = true;

    /// <summary>To the left, or else to the right.</summary>
    public bool SlideOutLeft { get; init; } = true;

    /// <summary>In seconds.</summary>
    public float DelayBeforeStart { get; init; }

    /// <summary>Where it ends, in place of twice its width away.</summary>
    public float? OverrideTargetX { get; init; }

    protected override void OnCreated()
    {
        if (PlayOnSuccess)
            PopupDisplay.SuccessAnimationEvent += PlaySlideOutAnimation;
        if (PlayOnNormalClose)
            PopupDisplay.CloseAnimationEvent += PlaySlideOutAnimation;
    }

    protected override void OnDestroyed()
    {
        PopupDisplay.SuccessAnimationEvent -= PlaySlideOutAnimation;
        PopupDisplay.CloseAnimationEvent -= PlaySlideOutAnimation;
    }

    private void PlaySlideOutAnimation(float totalAnimationLength)
    {
        var target = OverrideTargetX ?? PanelRect.Offset.X + (SlideOutLeft ? -2 : 2) * PanelRect.Width;
        PanelRect.OffsetXTo(target, totalAnimationLength - DelayBeforeStart).Delay(DelayBeforeStart).Ease(Ease.InBack).RealTime();
    }
}
