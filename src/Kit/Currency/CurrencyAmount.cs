namespace Drennic.Currency;

public readonly record struct CurrencyAmount(CurrencyType Type, float Value);
