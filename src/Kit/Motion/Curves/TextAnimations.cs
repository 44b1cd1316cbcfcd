using static Nimbara.Animation.AnimationProfile;

namespace Nimbara.Animation;

/// <summary>How short messages come and go.</summary>
public static class TextAnimations
{
    /// <summary>Says why something did not work, long enough to be read.</summary>
    public static AnimationGroup FailSpawnEffect { get; } = new("FailSpawnEffect", new AnimationProfile
    {
        TransformAspect = TransformAttribute.Alpha, Speed = 1,
        AnimateCurve = Curve.Through((0, 0), (0.15f, 1), (1.25f, 1), (1.7f, 0)),
    });
}
