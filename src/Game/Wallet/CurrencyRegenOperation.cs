namespace Nimbara.Operations;

/// <summary>The rhythm in which a currency comes back.</summary>
public sealed class CurrencyRegenOperation : Operation
{
    private readonly CurrencyModel currency;

    /// <summary>Goes on where a saved game left off, in the rhythm that the currency has now.</summary>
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
