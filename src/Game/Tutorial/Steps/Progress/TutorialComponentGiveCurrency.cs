namespace Nimbara.Tutorial;

/// <summary>Pays something when its step begins.</summary>
public sealed class TutorialComponentGiveCurrency : TutorialComponent
{
    public CurrencyAmount currencyAmount { get; init; } = new(CurrencyType.COMMON, 0);

    protected override void BeginTutorialStep() => EventManager.TriggerEvent(new CurrencyAddEvent(currencyAmount));
}
