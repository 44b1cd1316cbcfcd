using System.Text.Json.Serialization;

namespace Trelvane.Core;

/// <summary>Settings for gestures and sensors. Times are in seconds, distances in pixels, and places are longitude and latitude.</summary>
public sealed record InputSettings
{
    /// <summary>The minimum time between two changes of the view by raising the phone.</summary>
    public float RenderModeSwitchDelay { get; init; } = 3;

    /// <summary>Whether <see cref="LocationOverride"/> replaces the phone's location.</summary>
    public bool OverrideLocation { get; init; }

    public Vector2 LocationOverride { get; init; } = new(-123.01546f, 49.28579f);

    public Vector2 DefaultLocation { get; init; } = new(-123.01546f, 49.28579f);

    /// <summary>If the phone rotates faster than this about any axis, in radians per second, it counts as moving.</summary>
    public float MaxGyroRotationMagnitude { get; init; } = 0.6f;

    /// <summary>How long the phone must be held still before the view changes.</summary>
    public float DeviceSettleTime { get; init; } = 3;

    /// <summary>Whether <see cref="CompassOverrideDirection"/> replaces the compass.</summary>
    public bool OverrideCompass { get; init; }

    /// <summary>In degrees from north.</summary>
    public float CompassOverrideDirection { get; init; }

    /// <summary>Longer presses are not taps.</summary>
    [JsonPropertyName("maxiumTapDuration")]
    public float MaximumTapDuration { get; init; } = 0.25f;

    /// <summary>Longer presses are not swipes.</summary>
    public float MaxiumSwipeDuration { get; init; } = 0.25f;

    /// <summary>The minimum distance of a swipe.</summary>
    public float SwipeDistanceThreshold { get; init; } = 0.05f;

    /// <summary>Presses that move further are drags, not taps.</summary>
    public float DragDeadZoneSize { get; init; } = 0.1f;

    /// <summary>Whether raising the phone to the sky switches to the camera view.</summary>
    public bool UseGyroToChangeRenderMode { get; init; }

    public bool MapZoomEnabled { get; init; }

    public bool SelectCreatureOnGaze { get; init; } = true;
}
