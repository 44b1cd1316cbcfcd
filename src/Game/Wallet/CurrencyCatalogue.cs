namespace Drennic.Currency;

/// <summary>All currencies, as they were authored.</summary>
public sealed class CurrencyCatalogue
{
    public IReadOnlyList<CurrencyModel> Currencies { get; init; } = [];
}
