/*
 * Saves the player's name, the counters of daily purchases and ad views with the times that go
 * with them, and the limited-time offers. Loading copies the counters as they are and does not
 * reset them, even when the saved time is from an earlier day. Only offers that still run at that
 * moment reach the client's record, so the result depends on the clock.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>The player's name, daily counters and running offers.</summary>
[ProtoContract]
public sealed class PlayerOptions : Extensible, IStateMessage<Player.PlayerOptions>
{
    [ProtoMember(1), DefaultValue("")]
    public string PlayerName { get; set; } = "";

    [ProtoMember(2)]
    public int DailyEnergyPurchaseCount { get; set; }

    /// <summary>
    /// Null when no time was saved, which loads as DateTime.MinValue and so lies before any real
    /// purchase.
    /// </summary>
    [ProtoMember(3)]
    public DateTime? LastBoughtEnergy { get; set; }

    [ProtoMember(4)]
    public bool HasSentCreationDate { get; set; }

    [ProtoMember(5)]
    public int DailyAdViews { get; set; }

    [ProtoMember(6)]
    public DateTime? LastDailyAdViewsReset { get; set; }

    /// <summary>
    /// The field numbers go from 6 to 8. A number identifies its field in saved data, so closing
    /// the gap would make older saves unreadable for the fields that moved.
    /// </summary>
    [ProtoMember(8), DefaultValue("")]
    public string Cuid { get; set; } = "";

    [ProtoMember(9)]
    public int DailyResearchSkipPurchaseCount { get; set; }

    [ProtoMember(10)]
    public DateTime? LastBoughtResearchSkip { get; set; }

    [ProtoMember(11)]
    public bool HasPurchasedProduct { get; set; }

    /// <summary>
    /// Ended offers, and those without an end time, are removed before duplicates are looked for.
    /// An ended offer listed first therefore does not hide a running one for the same shop item.
    /// </summary>
    [ProtoMember(12)]
    public List<DurationLTO> DurationLtos { get; set; } = [];

    public Player.PlayerOptions ToClientState()
    {
        var options = new Player.PlayerOptions
        {
            DailyEnergyPurchaseCount = DailyEnergyPurchaseCount,
            LastBoughtEnergy = LastBoughtEnergy ?? DateTime.MinValue,
            HasSentCreationDate = HasSentCreationDate,
            DailyAdViews = DailyAdViews,
            LastDailyAdViewsReset = LastDailyAdViewsReset ?? DateTime.MinValue,
            CUID = Cuid,
            DailyResearchSkipPurchaseCount = DailyResearchSkipPurchaseCount,
            LastBoughtResearchSkip = LastBoughtResearchSkip ?? DateTime.MinValue,
            HasPurchasedProduct = HasPurchasedProduct,
            DurationLtos = SetupDurationLTOs(DurationLtos),
        };
        // An empty name is not assigned, so the record keeps whatever name it starts with.
        if (PlayerName.Length > 0)
            options.PlayerName = PlayerName;
        return options;
    }

    /// <summary>The offers that still run, by shop item.</summary>
    public static Dictionary<string, DurationLTO> SetupDurationLTOs(List<DurationLTO> offers) =>
        offers.Where(offer => offer.EndTime > Clock.Now).ToFirstWins(offer => offer.ItemId, offer => offer);
}

/// <summary>When a limited-time offer ends.</summary>
[ProtoContract]
public sealed class DurationLTO : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string ItemId { get; set; } = "";

    /// <summary>Local time.</summary>
    [ProtoMember(2)]
    public DateTime? EndTime { get; set; }
}
