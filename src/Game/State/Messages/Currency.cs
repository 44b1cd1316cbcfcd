using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>The wallet and the player's level. Wellness is counted anew from the board.</summary>
[ProtoContract]
public sealed class Currency : Extensible, IStateMessage<CurrencyState>
{
    [ProtoMember(1)]
    public float Common { get; set; }

    [ProtoMember(2)]
    public float Premium { get; set; }

    [ProtoMember(3)]
    public float Energy { get; set; }

    [ProtoMember(4)]
    public float Xp { get; set; }

    [ProtoMember(5)]
    public OperationSaveData? EnergyRegenOp { get; set; }

    [ProtoMember(6)]
    public int Level { get; set; }

    [ProtoMember(7)]
    public float LevelProgress { get; set; }

    /// <summary>Lets the progress be scaled when the table of levels changes.</summary>
    [ProtoMember(8)]
    public int GapToNextLevel { get; set; }

    [ProtoMember(9)]
    public float Alternate { get; set; }

    /// <summary>Paid for a flight of the drone that has not ended.</summary>
    [ProtoMember(10)]
    public int FlightPrice { get; set; }

    public CurrencyState ToClientState() => new()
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
