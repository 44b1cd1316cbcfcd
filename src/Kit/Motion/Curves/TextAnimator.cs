using static Nimbara.Animation.AnimationProfile.TransformAttribute;

namespace Nimbara.Animation;

/// <summary>Fades a text in and out by the curves of a group, one after another. Their speed is how fast the curve's time runs.</summary>
public sealed class TextAnimator(Label targetText, params IReadOnlyList<AnimationGroup> animationGroups) : Component
{
    /// <summary>Everything has been played.</summary>
    public Action? OnComplete { get; set; }

    public void Play(string groupName)
    {
        var sequence = Tweens.Sequence();
        sequence.Owner(this);
        foreach (var profile in animationGroups.First(group => group.GroupName == groupName).Profiles)
        {
            if (profile.TransformAspect != Alpha)
                return;
            var seconds = profile.Speed > 0 ? profile.AnimateCurve.Duration / profile.Speed : 0;
            sequence.Append(Tweens.To(() => 0, Show, 1, seconds).Ease(profile.AnimateCurve));
        }

        sequence.Call(() => OnComplete?.Invoke());
    }

    private void Show(float opacity) => targetText.Color = targetText.Color.At(opacity);
}
