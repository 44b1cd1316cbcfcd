namespace Nimbara.Animation;

/// <summary>How one property moves along a curve.</summary>
public sealed class AnimationProfile
{
    public enum TransformAttribute
    {
        Position,
        Rotation,
        Scale,
        Alpha,
        /// <summary>A named value of the image's <see cref="Effect"/>.</summary>
        MaterialParam,
    }

    public required TransformAttribute TransformAspect { get; init; }

    /// <summary>Seconds from the beginning to the end of the curve; units a second with <see cref="UseFixedSpeed"/>.</summary>
    public required float Speed { get; init; }

    /// <summary>Moves to the end position at a speed, scaled by the curve, instead of within a time.</summary>
    public bool UseFixedSpeed { get; init; }

    /// <summary>From 0 to 1.</summary>
    public required Curve AnimateCurve { get; init; }

    /// <summary>Begins again and again until it is stopped.</summary>
    public bool IsLooping { get; init; }

    /// <summary>Angles or scale where the curve is at 1.</summary>
    public Vector3 StartTransform { get; init; } = Vector3.One;

    /// <summary>The name of the value that <see cref="TransformAttribute.MaterialParam"/> moves.</summary>
    public string ProgressParam { get; init; } = "";
}
