namespace Nimbara.UI.PopUps;

/// <summary>The panel draws back a little, and leaves to the side.</summary>
public sealed class PopupSlideOutOnClose : PopupExitAnimation
{
    public required Element PanelRect { get; init; }

    /// <summary>To the left, or else to the right.</summary>
    public bool SlideOutLeft { get; init; } = true;

    /// <summary>Where it ends, in place of twice its width away.</summary>
    public float? OverrideTargetX { get; init; }

    protected override void Play(float totalAnimationLength)
    {
        var target = OverrideTargetX ?? PanelRect.Offset.X + (SlideOutLeft ? -2 : 2) * PanelRect.Width;
        PanelRect.OffsetXTo(target, totalAnimationLength - DelayBeforeStart).Delay(DelayBeforeStart).Ease(Ease.InBack).RealTime();
    }
}
