namespace Drennic.Events;

/// <summary>Asks the wallet to add an amount.</summary>
public sealed class CurrencyAddEvent(CurrencyAmount currencyAmount) : CurrencyEvent
{
    public CurrencyAmount CurrencyAmount { get; } = currencyAmount;
}

/// <summary>An amount of currency was generated.</summary>
public sealed class CurrencyGenerateEvent(CurrencyAmount currencyAmount) : CurrencyEvent
{
    public CurrencyAmount CurrencyAmount { get; } = currencyAmount;
}

/// <summary>The balance of a currency changed.</summary>
public class CurrencyUpdatedEvent(CurrencyModel model, float balance) : CurrencyEvent
{
    public CurrencyModel Currency { get; set; } = model;
    public float Balance { get; set; } = balance;
}

/// <summary>The energy balance changed. Heard only as itself, not as <see cref="CurrencyUpdatedEvent"/>.</summary>
public sealed class EnergyUpdatedEvent(CurrencyModel model, float balance, DateTime? replenishTime, DateTime? regenTime)
    : CurrencyUpdatedEvent(model, balance)
{
    /// <summary>When energy will be full again.</summary>
    public DateTime? ReplenishTime { get; set; } = replenishTime;

    /// <summary>When the next step of it comes back.</summary>
    public DateTime? RegenTime { get; set; } = regenTime;
}

/// <summary>A fly-in of the currency is on its way: its display waits for it.</summary>
public sealed class AwaitCurrencyAnimationEvent(CurrencyType currencyAwaitType, Sprite? currencySprite) : CurrencyEvent
{
    public CurrencyType CurrencyAwaitType { get; } = currencyAwaitType;
    public Sprite? CurrencySprite { get; } = currencySprite;
}

/// <summary>Asks the wallet to save.</summary>
public sealed class CurrencySaveEvent : CurrencyEvent;

/// <summary>Lifts the HUD's currency anchors of these reward types above the pop-ups.</summary>
public sealed class CurrencyLocationsToTopEvent(List<RewardType> rewardTypes) : CurrencyEvent
{
    /// <summary>Takes the types of those rewards that are there and active.</summary>
    public CurrencyLocationsToTopEvent(List<AnimateToViewOnReward> toAnimate)
        : this([.. toAnimate.Where(reward => reward.Exists() && reward.Owner.IsActiveInScene).Select(reward => reward.RewardType)]) { }

    public List<RewardType> RewardTypes { get; set; } = rewardTypes;
}

/// <summary>Returns the HUD currency anchors to their normal place.</summary>
public sealed class CurrencyLocationsBackEvent : CurrencyEvent;

/// <summary>Flashes the HUD's currency anchors of these reward types.</summary>
public sealed class CurrencyLocationsWhiteEffectEvent(List<RewardType>? rewardTypesToFlash = null) : CurrencyEvent
{
    public List<RewardType> RewardTypesToFlash { get; set; } = rewardTypesToFlash ?? [];
}

/// <summary>Stops the running animations of the HUD currency anchors.</summary>
public sealed class CurrencyLocationStopCoroutinesEvent : CurrencyEvent;

/// <summary>Lets the HUD follow changes at once, or hold them back until <see cref="CurrencyUpdateViewsEvent"/>.</summary>
public sealed class CurrencySetUpdateViewsAutomaticallyEvent(bool shouldUpdateAutomatically) : CurrencyEvent
{
    public bool ShouldUpdateAutomatically { get; set; } = shouldUpdateAutomatically;
}

/// <summary>Refreshes the views of these reward types, or every view when there are none.</summary>
public sealed class CurrencyUpdateViewsEvent(HashSet<RewardType> rewardTypesToUpdate) : CurrencyEvent
{
    public CurrencyUpdateViewsEvent() : this([]) { }

    public CurrencyUpdateViewsEvent(RewardType rewardTypesToUpdate) : this([rewardTypesToUpdate]) { }

    public HashSet<RewardType> RewardTypesToUpdate { get; set; } = rewardTypesToUpdate;
}
