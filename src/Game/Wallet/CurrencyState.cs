namespace Drennic.Currency;

/// <summary>The wallet and the player's level.</summary>
public sealed class CurrencyState : FeatureState<V1.Currency>
{
    public float Common { get; set; }
    public float Premium { get; set; }
    public float Energy { get; set; }
    public float Xp { get; set; }
    public float Alternate { get; set; }

    /// <summary>Not saved: it is counted anew from the board.</summary>
    public float Wellness { get; set; }

    public OperationState? EnergyRegenOp { get; set; }
    public int Level { get; set; } = 1;

    /// <summary>0 to 1 within the level.</summary>
    public float LevelProgress { get; set; }

    /// <summary>Experience from this level to the next.</summary>
    public int GapToNextLevel { get; set; }

    /// <summary>Premium currency that the drone's flight under way has cost. It comes back if the game ends in the flight.</summary>
    public int FlightPrice { get; set; }

    public float Balance(CurrencyType type) => type switch
    {
        CurrencyType.COMMON => Common,
        CurrencyType.PREMIUM => Premium,
        CurrencyType.ENERGY => Energy,
        CurrencyType.XP => Xp,
        CurrencyType.ALTERNATE => Alternate,
        CurrencyType.WELLNESS => Wellness,
        _ => 0,
    };

    public void SetBalance(CurrencyType type, float balance)
    {
        switch (type)
        {
            case CurrencyType.COMMON:
                Common = balance;
                break;
            case CurrencyType.PREMIUM:
                Premium = balance;
                break;
            case CurrencyType.ENERGY:
                Energy = balance;
                break;
            case CurrencyType.XP:
                Xp = balance;
                break;
            case CurrencyType.ALTERNATE:
                Alternate = balance;
                break;
            case CurrencyType.WELLNESS:
                Wellness = balance;
                break;
            default:
                Log.Warning($"Unknown currency type: {type}");
                break;
        }
    }

    public override V1.Currency ToProtoBufV1() => new()
    {
        Common = Common,
        Premium = Premium,
        Energy = Energy,
        Xp = Xp,
        EnergyRegenOp = EnergyRegenOp is null ? null : new(EnergyRegenOp),
        Level = Level,
        LevelProgress = LevelProgress,
        GapToNextLevel = GapToNextLevel,
        Alternate = Alternate,
        FlightPrice = FlightPrice,
    };
}
