namespace Nimbara.UI.Currency;

/// <summary>Where rewards of a type land in the HUD. It flashes and swells when something arrives.</summary>
public sealed class CurrencyLocation(RewardType rewardType) : Component
{
    private const float HalfTime = 0.25f;
    private const float Swell = 1.1f;
    private const float FadeInTime = 0.3f;

    /// <summary>How long collected currency flies to get here.</summary>
    private const float CollectTime = 0.5f;

    private readonly Subscriptions subscriptions = new();
    private SceneObject? originalParent;
    private Tween? flash;

    /// <summary>NONE for rewards that have no place of their own.</summary>
    public RewardType RewardType => rewardType;

    /// <summary>Covers the picture in white for a moment.</summary>
    public Graphic? MaskedWhite { get; init; }

    /// <summary>The part that swells, and that rewards fly to, if it is not the whole.</summary>
    public Element? SpecifiedTransform { get; init; }

    /// <summary>Its number swells, too.</summary>
    public CurrencyUnitView? CurrencyUnitView { get; init; }

    /// <summary>Where rewards land.</summary>
    public Element Target => SpecifiedTransform ?? Element;

    public Vector3 Location => Target.Position;

    private Group Group => Owner.Get<Group>() ?? Owner.Add(new Group());

    protected override void OnEnabled()
    {
        MaskedWhite?.Color = Color.White.At(0);
        subscriptions.Add<RewardEvent>(OnReward);
        subscriptions.Add<AwaitCurrencyAnimationEvent>(OnAwaitCurrencyAnimation);
        subscriptions.Add<CurrencyLocationsToTopEvent>(OnToTop);
        subscriptions.Add<CurrencyLocationsBackEvent>(OnBack);
        subscriptions.Add<CurrencyLocationsWhiteEffectEvent>(OnWhiteEffect);
        subscriptions.Add<CurrencyLocationStopCoroutinesEvent>(_ => StopAnimation());
    }

    protected override void OnDisabled()
    {
        subscriptions.End();
        StopAnimation();
    }

    private void OnReward(RewardEvent e)
    {
        if (e.AutoPlayWhiteEffect && e.Rewards.Exists(reward => reward.RewardType == rewardType && reward.RewardValueInt > 0))
            PlayRewardAnimation();
    }

    private void OnAwaitCurrencyAnimation(AwaitCurrencyAnimationEvent e)
    {
        if (RewardManager.ConvertCurrencyTypeToRewardType(e.CurrencyAwaitType) == rewardType)
            Tweens.Delayed(CollectTime, PlayRewardAnimation).Owner(this);
    }

    private void OnWhiteEffect(CurrencyLocationsWhiteEffectEvent e)
    {
        if (e.RewardTypesToFlash.Count == 0 || e.RewardTypesToFlash.Contains(rewardType))
            PlayRewardAnimation();
    }

    private void PlayRewardAnimation()
    {
        CurrencyUnitView?.PlayScaleAnimation();
        if (MaskedWhite is not { } white)
            return;
        // Only the flash restarts; callbacks of what is still on its way here stay.
        EndFlash();
        flash = Tweens.Sequence()
            .Append(white.FadeTo(1, HalfTime)).Join(Target.ScaleTo(Swell, HalfTime))
            .Append(white.FadeTo(0, HalfTime)).Join(Target.ScaleTo(1, HalfTime))
            .Owner(this).RealTime();
    }

    private void StopAnimation()
    {
        Tweens.Kill(this);
        EndFlash();
    }

    private void EndFlash()
    {
        flash?.Kill();
        MaskedWhite?.Color = Color.White.At(0);
        Target.LocalScale = Vector3.One;
    }

    /// <summary>Above the pop-ups, so that what flies out of one is seen to arrive.</summary>
    private void OnToTop(CurrencyLocationsToTopEvent e)
    {
        Group.BlocksTouches = false;
        Group.Opacity = 0;
        Group.FadeTo(1, FadeInTime).Owner(Group).RealTime();
        if (originalParent is not null || !e.RewardTypes.Contains(rewardType) || Scenes.Get<PopUpController>() is not { } popups)
            return;
        originalParent = Owner.Parent;
        Owner.SetParent(popups.PopupContainer);
    }

    private void OnBack(CurrencyLocationsBackEvent e)
    {
        Tweens.Kill(Group);
        Group.BlocksTouches = true;
        Group.Opacity = 1;
        if (!originalParent.Exists())
            return;
        Owner.SetParent(originalParent);
        originalParent = null;
        StopAnimation();
    }
}
