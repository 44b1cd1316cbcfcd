namespace Nimbara;

/// <summary>Lets something come up, change its size and vanish, again and again. When switched off, it finishes the current pulse.</summary>
public sealed class UIFadeOutPulseAnimation(Graphic graphic) : Component
{
    private Sequence? pulse;

    public float DurationInSeconds { get; init; } = 1;

    public float FinalScale { get; init; }

    protected override void OnCreated()
    {
        var (color, quarter) = (graphic.Color, DurationInSeconds / 4);
        graphic.Color = Color.Clear;
        pulse = Tweens.Sequence()
            .Append(graphic.Owner.ScaleTo(FinalScale, DurationInSeconds))
            .Join(graphic.ColorTo(color, quarter).Ease(Ease.Linear))
            .Insert(3 * quarter, graphic.ColorTo(Color.Clear, quarter).Ease(Ease.Linear));
        pulse.Loop(Tween.Forever).OnPass(PauseWhenHidden);
    }

    protected override void OnEnabled() => pulse?.Play();

    protected override void OnDestroyed() => pulse?.Kill();

    private void PauseWhenHidden()
    {
        if (!IsRunning)
            pulse?.Pause();
    }
}
