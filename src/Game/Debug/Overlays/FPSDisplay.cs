namespace Trelvane.Core.PerformanceUtils;

/// <summary>The frame rate alone, as it is felt: single frames hardly move it.</summary>
public sealed class FPSDisplay(Label text) : Component
{
    /// <summary>What a frame counts against those before it.</summary>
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
