namespace Nimbara.AR;

/// <summary>How distorted the picture is at one quality of tracking.</summary>
public sealed class ARTrackingStateVisualsModel : Model
{
    public float ScrollBarDistortionStrength { get; init; } = 0.024f;
    public float StaticNoiseStrength { get; init; }
    public float DistortionNoiseStrength { get; init; }
    public float ChromaticAbStrength { get; init; }
    public float ChromaticAbDistortionStrength { get; init; }
}
