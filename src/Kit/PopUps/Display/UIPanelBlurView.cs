namespace Nimbara.Rendering;

/// <summary>
/// Behind a panel, the game stands still and blurred, as it was when the panel was asked for.
/// Whatever graphics stand on the object come and go with the blur.
/// </summary>
public sealed class UIPanelBlurView : View
{
    private bool isShown;

    public required Backdrop Image { get; init; }

    public bool IsBlurEnabled { get; set; } = true;

    /// <summary>Whether it takes a new still each time it is switched on.</summary>
    public bool IsBlurGeneratedOnEnable { get; set; }

    /// <summary>In seconds, whatever the game's time does.</summary>
    public float FadeInTime { get; init; } = 0.2f;

    /// <summary>Called when a modal pop-up has been asked for, before it opens.</summary>
    public void BeforePopupShown() => GenerateBlurImage();

    /// <summary>Takes the still with the next frame that is drawn, and replaces one that is already shown.</summary>
    public void GenerateBlurImage()
    {
        if (!IsBlurEnabled)
            return;
        Image.Capture();
        if (isShown)
            return;
        isShown = true;
        Owner.Active = true;
        ShowAt(0);
        FadeTo(1);
    }

    public void HideBlurEffect()
    {
        if (!isShown)
            return;
        isShown = false;
        FadeTo(0).OnCompleted(() => Owner.Active = false);
    }

    protected override void OnEnabled()
    {
        if (IsBlurGeneratedOnEnable)
            GenerateBlurImage();
    }

    /// <summary>Switched on again, it begins anew.</summary>
    protected override void OnDisabled()
    {
        Tweens.Kill(this);
        isShown = false;
        ShowAt(0);
    }

    private Tween FadeTo(float opacity)
    {
        Tweens.Kill(this);
        return Tweens.To(() => Image.Fade, ShowAt, opacity, FadeInTime).Owner(this).RealTime();
    }

    private void ShowAt(float opacity)
    {
        foreach (var component in Owner.Components)
        {
            if (component is Graphic graphic)
                graphic.Fade = opacity;
        }
    }
}
