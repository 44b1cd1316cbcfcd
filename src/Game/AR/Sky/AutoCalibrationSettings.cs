using System.Text.Json.Serialization;

namespace Trelvane.SkyOcclusion;

/// <summary>How the view calibrates itself to the colour of the sky.</summary>
public sealed class AutoCalibrationSettings
{
    /// <summary>The phone faces up while its pitch exceeds this, in degrees.</summary>
    [JsonPropertyName("minAngle")]
    public float MinAngleToCalibrate { get; set; } = -15;

    [JsonPropertyName("brightness")]
    public float AutoCalBrightness { get; set; } = 1;

    [JsonPropertyName("contrast")]
    public float AutoCalContrast { get; set; } = 7;

    [JsonPropertyName("sampleCount")]
    public int AutoCalSampleCount { get; set; } = 2;

    /// <summary>Seconds between samples.</summary>
    [JsonPropertyName("sampleRate")]
    public float AutoCalSampleRate { get; set; } = 2;

    /// <summary>0 or less: it never fails.</summary>
    public float MinSkyProbabilityForSuccess { get; set; } = 0.1f;
}
