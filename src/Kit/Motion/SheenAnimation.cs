using System.Collections;

namespace Nimbara.UI.Util;

/// <summary>Lets a strip of light run across something again and again.</summary>
/// <param name="maskTransform">What cuts the light off; it stands in the middle of it.</param>
/// <param name="sheenImage">The strip, below <paramref name="maskTransform"/>.</param>
public sealed class SheenAnimation(Element maskTransform, Graphic sheenImage) : Component
{
    private const float Faint = 0.3f;

    private Tween? sheen;

    public float SecondsBetweenSheen { get; init; } = 1;

    public float SecondsToSheen { get; init; } = 1;

    /// <summary>How far beyond the middle the strip comes, in widths of the mask.</summary>
    public float WidthBufferMultiplier { get; set; } = 1.25f;

    /// <summary>How much wider the strip is in the middle.</summary>
    public float MaxSheenWidth { get; init; } = 1.25f;

    public bool PlayAndPauseOnEnableAndDisable { get; init; }

    public float SecondsToWaitUntilPlayingOnEnable { get; init; } = 0.1f;

    private Vector3 End => new(maskTransform.Width * WidthBufferMultiplier, 0, 0);

    public void PlaySheen()
    {
        if (sheen is { IsPlaying: true })
            return;
        var strip = sheenImage.Owner;
        var half = SecondsToSheen / 2;
        var turn = SecondsBetweenSheen + half;
        sheenImage.Color = sheenImage.Color.At(Faint);
        strip.LocalPosition = -End;
        strip.Active = true;
        sheen = Tweens.Sequence()
            .Insert(SecondsBetweenSheen, strip.MoveToLocal(End, SecondsToSheen).Ease(Ease.InOutCubic))
            .Insert(SecondsBetweenSheen, strip.ScaleXTo(MaxSheenWidth, half))
            .Insert(turn, strip.ScaleXTo(1, half))
            .Insert(SecondsBetweenSheen, sheenImage.FadeTo(1, half))
            .Insert(turn, sheenImage.FadeTo(Faint, half))
            .Loop(Tween.Forever);
    }

    public void PauseSheen()
    {
        sheen?.Kill();
        sheenImage.Owner.LocalPosition = -End;
        sheenImage.Owner.LocalScale = Vector3.One;
        sheenImage.Owner.Active = false;
    }

    protected override void OnCreated() => sheenImage.Owner.Active = false;

    protected override void OnEnabled()
    {
        if (PlayAndPauseOnEnableAndDisable)
            Run(PlayLater());
    }

    protected override void OnDisabled()
    {
        if (PlayAndPauseOnEnableAndDisable)
            PauseSheen();
    }

    /// <summary>Once the layout has given the mask its width.</summary>
    private IEnumerator PlayLater()
    {
        yield return Wait.Seconds(SecondsToWaitUntilPlayingOnEnable);
        PlaySheen();
    }
}
