using System.Collections;

namespace Nimbara.UI;

/// <summary>The icon of a reward, which flies to its place in the HUD.</summary>
public sealed class AnimateToViewOnReward : Component
{
    private const float Quarter = 0.25f;
    private const float FlightTime = 0.7f;

    /// <summary>How far the way bends to the side, as a part of its length.</summary>
    private const float Bend = 0.2f;

    public RewardType RewardType { get; set; }

    /// <summary>The parent of the icon while it flies. If null, its own canvas.</summary>
    public SceneObject? TransformToUseForParent { get; set; }

    public float SpeedMultiplier { get; set; } = 1;

    public float FinalScale { get; init; } = 0.6f;

    /// <summary>Grows once before it sets off.</summary>
    public bool ScaleBeforeMoving { get; init; } = true;

    public Action? OnRewardAnimationComplete { get; set; }

    /// <summary>Makes it the icon of a reward.</summary>
    public void ConfigureView(Reward reward, SceneObject parent, float speedMultiplier)
    {
        (RewardType, TransformToUseForParent, SpeedMultiplier) = (reward.RewardType, parent, speedMultiplier);
        if (AssetLoader.GetRewardSprite(reward) is { } sprite)
            Owner.Get<Picture>()?.Sprite = sprite;
    }

    /// <param name="locations">The places in the HUD.</param>
    /// <param name="offset">Seconds to wait first.</param>
    /// <param name="automaticallyShowWhiteEffect">Whether its place in the HUD flashes, and the balance there is updated.</param>
    /// <param name="callback">Called when it has arrived.</param>
    public void OnReward(IReadOnlyList<CurrencyLocation> locations, float offset, bool automaticallyShowWhiteEffect, Action? callback = null)
    {
        Owner.SetParent(TransformToUseForParent ?? Owner.GetInParents<Canvas>()?.Owner ?? Owner.Parent);
        Run(Fly(locations, offset, automaticallyShowWhiteEffect, callback));
    }

    private IEnumerator Fly(IReadOnlyList<CurrencyLocation> locations, float offset, bool showWhiteEffect, Action? callback)
    {
        Tweens.Complete(Owner);
        yield return Wait.RealSeconds(offset);
        var quarter = Quarter / SpeedMultiplier;
        if (ScaleBeforeMoving)
        {
            Owner.ScaleTo(1.5f, quarter).RealTime();
            yield return Wait.RealSeconds(quarter);
            Owner.ScaleTo(1, quarter).RealTime();
            yield return Wait.RealSeconds(quarter);
        }

        var (start, end) = (Owner.Position, GetFinalLocation(locations));
        var time = FlightTime / SpeedMultiplier;
        Owner.ScaleTo(FinalScale, time).Ease(Ease.InBack).RealTime();
        Tweens.To(static () => 0, share => Owner.Position = FlyingPicture.OnArc(start, end, Bend, share), 1, time)
            .Ease(Ease.InCubic).Owner(this).RealTime();
        yield return Wait.RealSeconds(time);
        if (showWhiteEffect)
        {
            EventManager.TriggerEvent(new CurrencyUpdateViewsEvent(RewardType));
            EventManager.TriggerEvent(new CurrencyLocationsWhiteEffectEvent([RewardType]));
        }

        foreach (var graphic in Owner.GetAllInChildren<Graphic>())
            graphic.FadeTo(0, quarter).RealTime();
        yield return Wait.RealSeconds(quarter);
        if (showWhiteEffect)
            EventManager.TriggerEvent(new CurrencySetUpdateViewsAutomaticallyEvent(true));
        OnRewardAnimationComplete?.Invoke();
        callback?.Invoke();
        Owner.Destroy();
    }

    private Vector3 GetFinalLocation(IReadOnlyList<CurrencyLocation> locations)
    {
        var place = locations.FirstOrDefault(location => location.Owner.IsActiveInScene && location.RewardType == RewardType)
            ?? locations.LastOrDefault(static location => location.RewardType == RewardType.NONE);
        if (place is not null)
            return place.Location;
        Log.Warning("Cannot find default currency location with RewardType NONE in scene. Calculating using ScreenToWorldPoint.");
        return new Vector3(Canvas.SafeArea.Width / 2, Canvas.SafeArea.Height + 300, 0);
    }
}
