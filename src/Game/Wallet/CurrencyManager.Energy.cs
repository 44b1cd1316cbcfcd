namespace Drennic.Currency;

// Energy comes back with time, also while the game is closed.
public sealed partial class CurrencyManager
{
    private const string EnergyOperation = "EnergyRegeneration";

    public CurrencyRegenOperation? EnergyRegenOp { get; private set; }

    /// <summary>Whether energy is at or above its capacity, so that none comes back.</summary>
    public bool EnergyFull { get; private set; } = true;

    public TimeSpan EnergyRegenOpTimeRemaining => EnergyRegenOp?.Remaining ?? TimeSpan.Zero;

    /// <summary>When the next energy comes; null when none does.</summary>
    public DateTime? EnergyRegenOpNextTime => EnergyRegenOp?.EndTime;

    /// <summary>When energy is full again, on the player's wall clock; null when it does not regenerate.</summary>
    public DateTime? EnergyReplenishTime
    {
        get
        {
            if (GetCurrencyModel(CurrencyType.ENERGY) is not { IsRegenerating: true } energy)
                return null;
            var cycles = (int)((energy.regenerationCapacity - GetBalance(CurrencyType.ENERGY)) / energy.regenerationAmount);
            return Clock.Now.AddMilliseconds((double)energy.regenerationRate * cycles) - (EnergyRegenOp?.Elapsed ?? TimeSpan.Zero);
        }
    }

    private void StartEnergy(CurrencyState state)
    {
        if (GetCurrencyModel(CurrencyType.ENERGY) is not { IsRegenerating: true } energy)
            return;

        EnergyFull = state.Energy >= energy.regenerationCapacity;
        if (state.EnergyRegenOp is { IsValid: true } saved)
        {
            var cycles = OperationScheduler.CyclesSinceStartTime(saved);
            // Moved first: if the balance were saved with the old start time, these cycles would be paid again.
            if (cycles > 0)
                saved.StartTime = SimulationTime.Time;
            Log.Info($"{LOG_TAG} Load energy regen op");
            EnergyRegenOp = new CurrencyRegenOperation(saved, energy);
            if (cycles > 0 && !EnergyFull)
            {
                var amount = Math.Min(cycles * energy.regenerationAmount, energy.regenerationCapacity - state.Energy);
                Log.Info($"{LOG_TAG} Energy cycles since last session [{cycles}] produced [{amount}] energy");
                AddCurrency(CurrencyType.ENERGY, amount);
            }
        }
        else
        {
            Log.Info($"{LOG_TAG} Start new energy regen operation");
            EnergyRegenOp = new CurrencyRegenOperation(EnergyOperation, SimulationTime.Time, recurring: true, energy);
        }

        EnergyRegenOp.OnRegenerate += Regenerate;
    }

    private void Regenerate(CurrencyModel model)
    {
        var amount = Math.Min(model.regenerationAmount, model.regenerationCapacity - GetBalance(model.currencyType));
        if (amount > 0)
            AddCurrency(model.currencyType, amount);
    }

    /// <summary>When energy is spent from a full wallet, a whole new period begins.</summary>
    private void FollowEnergy()
    {
        var isFull = GetCurrencyModel(CurrencyType.ENERGY) is { } energy && GetBalance(CurrencyType.ENERGY) >= energy.regenerationCapacity;
        if (EnergyFull && !isFull)
            EnergyRegenOp?.ResetTimer();
        EnergyFull = isFull;
    }
}
