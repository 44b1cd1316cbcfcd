namespace Nimbara;

/// <summary>Lets something swell and shrink to draw the player's eye.</summary>
public sealed class UIPulseEffect(SceneObject transformToPulse) : Component
{
    private Tween? pulse;
    private Tween? calming;
    private bool isPlaying;

    public float InitialScale { get; init; } = 1;

    public float FinalScale { get; init; } = 1;

    public Ease PulseEase { get; init; } = Ease.Linear;

    /// <summary>How long it takes from one size to the other.</summary>
    public float PulseDurationInSeconds { get; init; } = 1;

    public bool PlayOnStart { get; init; }

    /// <summary>Continues where it was stopped.</summary>
    public void StartPulseEffect()
    {
        isPlaying = true;
        calming?.Kill();
        pulse ??= transformToPulse.ScaleTo(FinalScale, PulseDurationInSeconds).Ease(PulseEase).Loop(Tween.Forever, LoopKind.Yoyo);
        pulse.Play();
    }

    public void StopPulseEffect()
    {
        if (!isPlaying)
            return;
        isPlaying = false;
        pulse?.Pause();
        calming = transformToPulse.ScaleTo(InitialScale, PulseDurationInSeconds / 4).Ease(PulseEase);
    }

    protected override void OnStarted()
    {
        if (PlayOnStart)
            StartPulseEffect();
    }
}
