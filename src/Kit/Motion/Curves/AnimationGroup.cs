using static Nimbara.Animation.AnimationProfile.TransformAttribute;

namespace Nimbara.Animation;

/// <summary>Curves that play together under one name.</summary>
public sealed class AnimationGroup(string groupName, params AnimationProfile[] profiles)
{
    public string GroupName => groupName;

    /// <summary>In the order in which they are applied.</summary>
    public AnimationProfile[] Profiles => profiles;

    /// <summary>Whether the image is hidden once the group has ended by itself.</summary>
    public bool HideImageOnComplete { get; init; }

    /// <summary>Whether no two profiles move the same thing.</summary>
    public bool ValidateProfiles() =>
        profiles.CountBy(profile => profile.TransformAspect).All(aspect => aspect is { Key: Alpha or MaterialParam } or { Value: 1 });
}
