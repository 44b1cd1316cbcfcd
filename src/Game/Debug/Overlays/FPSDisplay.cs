namespace Trelvane.Core.PerformanceUtils;

/// <summary>Shows the frame rate, smoothed so that single frames hardly affect it.</summary>
public sealed class FPSDisplay(Label text) : Component
{
    /// <summary>The weight of a new frame against those before it.</summary>
    private const float Weight = 0.1f;

    private float smoothDelta;

    protected override void OnEnabled() => smoothDelta = 0;

    protected override void OnUpdate()
    {
        if (Clock.RealDelta <= 0)
            return;
        smoothDelta = smoothDelta > 0 ? float.Lerp(smoothDelta, Clock.RealDelta, Weight) : Clock.RealDelta;
        text.Text = $"{1 / smoothDelta:00.00} fps";
    }
}
