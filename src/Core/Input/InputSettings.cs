using System.Text.Json.Serialization;

namespace Trelvane.Core;

/// <summary>How gestures and the phone's sensors are read. Times in seconds, distances in pixels, places as longitude and latitude.</summary>
public sealed record InputSettings
{
    /// <summary>Least time from one change of the view by raising the phone to the next.</summary>
    public float RenderModeSwitchDelay { get; init; } = 3;

    /// <summary>Whether <see cref="LocationOverride"/> stands for the phone's place.</summary>
    public bool OverrideLocation { get; init; }

    public Vector2 LocationOverride { get; init; } = new(-123.01546f, 49.28579f);

    public Vector2 DefaultLocation { get; init; } = new(-123.01546f, 49.28579f);

    /// <summary>Turned faster than this, in radians a second about any axis, the phone counts as moving.</summary>
    public float MaxGyroRotationMagnitude { get; init; } = 0.6f;

    /// <summary>How long the phone must be still before raising it changes the view.</summary>
    public float DeviceSettleTime { get; init; } = 3;

    /// <summary>Whether <see cref="CompassOverrideDirection"/> stands for the compass.</summary>
    public bool OverrideCompass { get; init; }

    /// <summary>In degrees from north.</summary>
    public float CompassOverrideDirection { get; init; }

    /// <summary>A shorter press is a tap.</summary>
    [JsonPropertyName("maxiumTapDuration")]
    public float MaximumTapDuration { get; init; } = 0.25f;

    /// <summary>A longer press is no swipe.</summary>
    public float MaxiumSwipeDuration { get; init; } = 0.25f;

    /// <summary>Straight from press to release.</summary>
    public float SwipeDistanceThreshold { get; init; } = 0.05f;

    /// <summary>A press that travels further is a drag, never a tap.</summary>
    public float DragDeadZoneSize { get; init; } = 0.1f;

    /// <summary>Whether raising the phone to the sky asks for the view through the camera.</summary>
    public bool UseGyroToChangeRenderMode { get; init; }

    public bool MapZoomEnabled { get; init; }

    public bool SelectCreatureOnGaze { get; init; } = true;
}
