using System.Collections;

namespace Nimbara.UI.PopUps;

/// <summary>When the player accepts, the rewards fly to their places in the HUD, which comes above the pop-up for them.</summary>
public sealed class PopupWithRewards : PopupAnimation
{
    public required Group CanvasGroup { get; init; }

    public List<AnimateToViewOnReward> ToAnimate { get; } = [];

    public float SecondsBetweenRewardAnimations { get; init; } = 0.15f;

    public bool FadeOutPopup { get; init; } = true;

    /// <summary>False where the HUD stands above the pop-up anyway.</summary>
    public bool LiftsLocations { get; init; } = true;

    protected override void OnSuccessAnimation(float totalAnimationLength)
    {
        EventManager.TriggerEvent(new TutorialResetViewEvent());
        EventManager.TriggerEvent(new PopupFadeOutModalEvent(totalAnimationLength / 2, totalAnimationLength / 2));
        if (LiftsLocations)
            Run(BringCurrencyLocationsToTopAndBack(totalAnimationLength));
        if (FadeOutPopup)
            CanvasGroup.FadeTo(0, totalAnimationLength / 3).RealTime();

        var locations = Scenes.GetAll<CurrencyLocation>();
        var offset = 0f;
        foreach (var reward in ToAnimate.Where(static reward => reward.Exists() && reward.Owner.IsActiveInScene).ToArray())
        {
            reward.OnReward(locations, offset, automaticallyShowWhiteEffect: false);
            offset += SecondsBetweenRewardAnimations;
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        EventManager.TriggerEvent(new CurrencyLocationsBackEvent());
    }

    private IEnumerator BringCurrencyLocationsToTopAndBack(float totalAnimationLength)
    {
        CanvasGroup.BlocksTouches = false;
        EventManager.TriggerEvent(new CurrencyLocationsToTopEvent(ToAnimate));
        yield return Wait.RealSeconds(totalAnimationLength);
        CanvasGroup.BlocksTouches = true;
        EventManager.TriggerEvent(new CurrencyLocationsBackEvent());
    }
}
