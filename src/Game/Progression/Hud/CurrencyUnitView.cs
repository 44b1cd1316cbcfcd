/*
 * Shows the balance of one currency as a rounded number, as a bar, or both. Configure stores the
 * model and the first amount; SetAmount then records the old and new amounts and either starts a
 * count or redraws at once. While a count runs, OnUpdate redraws from ValueNow, which works out
 * the number from the clock. Redraws go through UpdateDisplayedValue, which drops them while an
 * event has turned automatic updates off; a CurrencyUpdateViewsEvent forces one through all the
 * same.
 */
using System.Globalization;
using Drennic.Currency;
using Drennic.Events;
using Nimbara.Rewards;
using Nimbara.UI.Look;

namespace Nimbara.UI.Currency;

/// <summary>The balance of one currency. A larger change counts up or down to the new value.</summary>
public sealed class CurrencyUnitView(CurrencyType currencyType) : Component
{
    private const float timeForAnimation = 1.5f;
    private const float fontScaleAmount = 1.1f;
    private const float PulseTime = 0.25f;

    /// <summary>A smaller change is not worth counting.</summary>
    private const float SmallChange = 2;

    private CurrencyModel? currencyModel;
    /// <summary>
    /// The newest balance and the target of a count. It is kept current while redraws are held
    /// back, so that a forced redraw has the right number.
    /// </summary>
    private float actualValue;
    private float amountWhenAnimationBegins;
    private double animationStartTime;
    private bool animatingText;
    private float originalFontSize;
    private bool shouldUpdateValueAutomatically = true;

    public CurrencyType CurrencyType => currencyType;

    public Label? AmountField { get; init; }

    /// <summary>For a currency that is shown as a bar.</summary>
    public ProgressBar? FillImage { get; init; }

    /// <summary>Where collected currency lands.</summary>
    public required Element CurrencyAnimateTarget { get; init; }

    public void Configure(CurrencyModel model, float amount)
    {
        currencyModel = model;
        actualValue = amountWhenAnimationBegins = amount;
        UpdateDisplayedValue(forced: false);
    }

    public void SetAmount(float amount)
    {
        // Changes that come before Configure are ignored.
        if (currencyModel is null)
            return;
        // A count starts from the previous target, not from the number on screen: if 250 arrives
        // while 100 is still counting up to 200, the new count runs from 200 to 250.
        amountWhenAnimationBegins = actualValue;
        actualValue = amount;
        // From 100 to 102 the number is set at once; from 100 to 103 it counts.
        animatingText = MathF.Abs(actualValue - amountWhenAnimationBegins) > SmallChange;
        animationStartTime = Clock.Time;
        if (!animatingText)
            UpdateDisplayedValue(forced: false);
    }

    /// <summary>Lets what was collected fly from the player's finger to the balance.</summary>
    public void ShowCurrencyCollection(Sprite? picture)
    {
        if (picture is null)
            return;
        CurrencyCollectAnimator.AnimateCurrency(picture, Canvas.ToWorld(Pointer.Position), CurrencyAnimateTarget);
        Sounds.Play("coin");
    }

    /// <summary>The number swells when something arrives.</summary>
    public void PlayScaleAnimation()
    {
        if (AmountField is not { } label)
            return;
        // Ends a swell that still runs, so that two do not set the font size together. Both steps
        // aim at multiples of the original size, so repeated calls cannot make the text grow for
        // good: 40 goes to 44 and back to 40.
        Tweens.Kill(this);
        Tweens.Sequence()
            .Append(label.FontSizeTo(originalFontSize * fontScaleAmount, PulseTime))
            .Append(label.FontSizeTo(originalFontSize, PulseTime))
            .Owner(this);
    }

    protected override void OnStarted()
    {
        originalFontSize = AmountField?.Style.Size ?? 0;
        EventManager.SubscribeEventListener<CurrencySetUpdateViewsAutomaticallyEvent>(OnSetUpdateViewsAutomatically);
        EventManager.SubscribeEventListener<CurrencyUpdateViewsEvent>(OnUpdateViews);
    }

    protected override void OnDestroyed()
    {
        EventManager.UnsubscribeEventListener<CurrencySetUpdateViewsAutomaticallyEvent>(OnSetUpdateViewsAutomatically);
        EventManager.UnsubscribeEventListener<CurrencyUpdateViewsEvent>(OnUpdateViews);
    }

    protected override void OnUpdate()
    {
        if (!animatingText)
            return;
        // Cleared before the redraw, so that the last frame of a count shows actualValue itself
        // and not a value just short of it.
        animatingText = Clock.Time < animationStartTime + timeForAnimation;
        UpdateDisplayedValue(forced: false);
    }

    private void UpdateDisplayedValue(bool forced)
    {
        if (!forced && !shouldUpdateValueAutomatically)
            return;
        if (FillImage is { } bar)
        {
            // The earlier tween must end first, or both would write the bar's value. The bar
            // follows the player's level progress, not the amount.
            Tweens.Kill(bar);
            Tweens.To(() => bar.Value, value => bar.Value = value, CurrencyManager.Instance?.PlayerLevelProgress ?? 0, 0.6f).Owner(bar);
        }

        if (AmountField is { } label)
            label.Text = MathF.Round(ValueNow).ToString("#,0", CultureInfo.InvariantCulture);
    }

    /// <summary>Where the count is on its way from the old value to the new one.</summary>
    private float ValueNow => !animatingText ? actualValue
        : float.Lerp(amountWhenAnimationBegins, actualValue, Ease.OutCubic.At((float)(Clock.Time - animationStartTime) / timeForAnimation));

    private void OnSetUpdateViewsAutomatically(CurrencySetUpdateViewsAutomaticallyEvent e) => shouldUpdateValueAutomatically = e.ShouldUpdateAutomatically;

    private void OnUpdateViews(CurrencyUpdateViewsEvent e)
    {
        // An empty list of types means every currency. A view without a model stays as it is.
        if (currencyModel is not null && (e.RewardTypesToUpdate.Count == 0 || e.RewardTypesToUpdate.Contains(RewardManager.ConvertCurrencyTypeToRewardType(currencyType))))
            UpdateDisplayedValue(forced: true);
    }
}
