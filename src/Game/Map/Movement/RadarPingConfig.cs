using System.Text.Json.Serialization;

namespace Trelvane.Maps;

/// <summary>The ring that pulses round the player.</summary>
public sealed class RadarPingConfig
{
    /// <summary>Added to the radius when creatures are picked.</summary>
    [JsonPropertyName("selectionTolerance")]
    public float SelectionTolerance { get; set; } = 3;

    [JsonPropertyName("pulseRadius")]
    public float PulseRadius { get; set; } = 50;

    /// <summary>Divides the growth in a frame.</summary>
    [JsonPropertyName("pulseResponseSpeed")]
    public float PulseResponseSpeed { get; set; } = 12;

    /// <summary>Seconds between pulses.</summary>
    [JsonPropertyName("pulseRate")]
    public float PulseRate { get; set; } = 3;

    /// <summary>Opacity lost in a second beyond <see cref="PulseColourRadialCutoff"/>.</summary>
    [JsonPropertyName("pulseColourDecayRate")]
    public float PulseColourDecayRate { get; set; } = 0.8f;

    /// <summary>The part of the radius after which the ring fades.</summary>
    [JsonPropertyName("pulseColourRadialCutoff")]
    public float PulseColourRadialCutoff { get; set; } = 0.8f;

    /// <summary>The speed at which creatures feel the pulse.</summary>
    [JsonPropertyName("pulseWaveFrontSpeed")]
    public float PulseWaveFrontSpeed { get; set; } = 50;

    [JsonPropertyName("pulseTransparency")]
    public float PulseTransparency { get; set; } = 0.5f;
}
