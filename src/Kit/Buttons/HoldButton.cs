using System.Globalization;

namespace Nimbara.UI.Buttons;

/// <summary>A button that is held until it is full. Its element takes the touches.</summary>
public sealed class HoldButton : Component, IPress, IRelease
{
    private const float PressedScale = 0.95f;

    private float fillTime;
    private bool isHeld;

    public Label? ProgressText { get; init; }

    public Gauge? ProgressBar { get; init; }

    /// <summary>From 0 to 1, or a little more.</summary>
    public float CurrentFilledValue { get; set; }

    /// <summary>Seconds until it is full.</summary>
    public float HoldDuration { get; set; } = 5;

    /// <summary><see cref="CurrentFilledValue"/> is set from outside and does not follow the time held.</summary>
    public bool OverrideNormalFillMethod { get; set; }

    public bool Interactable { get; set; } = true;

    /// <summary>Whether it can be held again after it was full.</summary>
    public bool CanResetAfterComplete { get; init; }

    /// <summary>Whether it empties when it is let go too early.</summary>
    public bool CanResetAfterStopHolding { get; init; } = true;

    /// <summary>Shows a percentage in place of <see cref="StringToShowWhileFilling"/>.</summary>
    public bool UsePercentageWhileFilling { get; init; }

    public string StringToShowWhileFilling { get; set; } = "Scanning";

    public string StringWhenNotHolding { get; set; } = "SCAN";

    public string StringToShowWhenComplete { get; init; } = "DONE";

    public ActionList OnScanStarted { get; init; } = [];

    /// <summary>Called when it is let go before it is full.</summary>
    public ActionList OnScanStopped { get; init; } = [];

    public ActionList OnScanComplete { get; init; } = [];

    void IPress.OnPress(PointerEvent pointer)
    {
        if (!Interactable)
            return;
        OnScanStarted.Invoke();
        Scale(PressedScale, 0.25f);
        if (CanResetAfterStopHolding)
            ResetFill();
        isHeld = true;
    }

    void IRelease.OnRelease(PointerEvent pointer)
    {
        if (!isHeld)
            return;
        OnScanStopped.Invoke();
        StopFill();
    }

    protected override void OnStarted() => Show(StringWhenNotHolding);

    protected override void OnUpdate()
    {
        ProgressBar?.Value = Math.Clamp(CurrentFilledValue, 0, 1);
        if (!isHeld)
            return;
        if (CurrentFilledValue >= 1)
        {
            Complete();
            return;
        }

        Show(UsePercentageWhileFilling
            ? string.Create(CultureInfo.InvariantCulture, $"{(int)(CurrentFilledValue * 100)}%")
            : StringToShowWhileFilling);
        fillTime += Clock.Delta;
        if (!OverrideNormalFillMethod)
            CurrentFilledValue = fillTime / HoldDuration;
    }

    protected override void OnDisabled()
    {
        if (isHeld)
            StopFill();
    }

    private void Complete()
    {
        Interactable = isHeld = false;
        Scale(1, 0.4f);
        OnScanComplete.Invoke();
        if (CanResetAfterComplete)
        {
            ResetFill();
            Interactable = true;
        }

        Show(StringToShowWhenComplete);
    }

    private void StopFill()
    {
        Scale(1, 0.4f);
        if (CanResetAfterStopHolding)
            ResetFill();
        isHeld = false;
    }

    private void ResetFill()
    {
        CurrentFilledValue = fillTime = 0;
        ProgressBar?.Value = 0;
        Show(StringWhenNotHolding);
    }

    private void Scale(float scale, float seconds)
    {
        Tweens.Kill(this);
        Owner.ScaleTo(scale, seconds).Owner(this);
    }

    private void Show(string text)
    {
        if (text.Length > 0)
            ProgressText?.Text = text;
    }
}
