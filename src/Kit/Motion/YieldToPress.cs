namespace Nimbara;

/// <summary>Lets a button shrink a little while it is pressed.</summary>
public sealed class YieldToPress(Button button) : Component
{
    private const float PressedScale = 0.96f;
    private const float Seconds = 0.15f;

    protected override void OnEnabled() => button.StateChanged += Follow;

    protected override void OnDisabled()
    {
        button.StateChanged -= Follow;
        TweenToScale(1);
    }

    private void Follow(ControlState state) => TweenToScale(state == ControlState.Pressed ? PressedScale : 1);

    private void TweenToScale(float scale)
    {
        Tweens.Complete(this);
        Owner.ScaleTo(scale, Seconds).Owner(this).RealTime();
    }
}
