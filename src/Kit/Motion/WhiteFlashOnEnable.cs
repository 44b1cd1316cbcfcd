namespace Nimbara;

/// <summary>Lets a white image flash up each time that it is shown, or when it is told to.</summary>
public sealed class WhiteFlashOnEnable(Graphic maskedWhiteImage) : Component
{
    public float TotalFlashTime { get; init; } = 0.3f;

    public Ease Ease { get; init; } = Tweens.DefaultEase;

    /// <summary>Plays only when <see cref="PlayAnimation"/> is called.</summary>
    public bool ManualMode { get; init; }

    public void PlayAnimation()
    {
        Tweens.Kill(this);
        maskedWhiteImage.Color = Color.Clear;
        Tweens.Sequence()
            .Append(maskedWhiteImage.ColorTo(Color.White, TotalFlashTime / 2).Ease(Ease))
            .Append(maskedWhiteImage.ColorTo(Color.Clear, TotalFlashTime / 2).Ease(Ease))
            .Owner(this);
    }

    protected override void OnEnabled()
    {
        if (!ManualMode)
            PlayAnimation();
    }
}
