namespace Nimbara.Operations;

/// <summary>The timer of a currency that regenerates.</summary>
public sealed class CurrencyRegenOperation : Operation
{
    private readonly CurrencyModel currency;

    /// <summary>Continues a saved timer, with the currency's current rate.</summary>
    public CurrencyRegenOperation(OperationState state, CurrencyModel currency)
    {
        this.currency = currency;
        LoadFromSaveData(state);
        Duration = TimeSpan.FromMilliseconds(currency.regenerationRate);
        OperationScheduler.RegisterOperation(this);
    }

    public CurrencyRegenOperation(string id, DateTime startTime, bool recurring, CurrencyModel currency)
        : base(id, startTime, TimeSpan.FromMilliseconds(currency.regenerationRate), recurring) => this.currency = currency;

    public event Action<CurrencyModel>? OnRegenerate;

    protected override void TellCompletion()
    {
        OnRegenerate?.Invoke(currency);
        base.TellCompletion();
    }
}
