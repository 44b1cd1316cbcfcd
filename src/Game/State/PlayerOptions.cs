using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Player;

/// <summary>What belongs to the player and to no feature alone. Whoever changes it saves it.</summary>
public sealed class PlayerOptions : FeatureState<V1.PlayerOptions>
{
    public const string NEW_RECRUIT = "New Recruit";

    /// <summary>In characters.</summary>
    public const int LongestName = 40;

    public PlayerOptions() => SetDefaultPlayerName();

    public string PlayerName { get; set => field = value.Cut(LongestName); }

    /// <summary>What others call the player. Nobody says the number that tells new recruits apart.</summary>
    public string SpokenName => PlayerName.StartsWith($"{NEW_RECRUIT}#", StringComparison.Ordinal) ? NEW_RECRUIT : PlayerName;

    public int DailyEnergyPurchaseCount { get; set; }

    /// <summary>Local time.</summary>
    public DateTime LastBoughtEnergy { get; set; }

    public int DailyResearchSkipPurchaseCount { get; set; }

    /// <summary>Local time.</summary>
    public DateTime LastBoughtResearchSkip { get; set; }

    /// <summary>Analytics have been told when the account was made.</summary>
    public bool HasSentCreationDate { get; set; }

    /// <summary>Rewarded ads watched since <see cref="LastDailyAdViewsReset"/>.</summary>
    public int DailyAdViews { get; set; }

    /// <summary>In UTC.</summary>
    public DateTime LastDailyAdViewsReset { get; set; }

    /// <summary>The customer's id in analytics and attribution; empty until one is made.</summary>
    public string CUID { get; set; } = "";

    public bool HasPurchasedProduct { get; set; }

    /// <summary>When each limited-time offer ends, by shop item.</summary>
    public Dictionary<string, V1.DurationLTO> DurationLtos { get; set; } = [];

    [MemberNotNull(nameof(PlayerName))]
    public void SetDefaultPlayerName()
    {
        var id = AuthService.Instance?.User?.UserId;
        PlayerName = $"{NEW_RECRUIT}#{(string.IsNullOrEmpty(id) ? "0001" : id[..Math.Min(4, id.Length)])}";
    }

    public void EnsureCustomerId()
    {
        if (CUID is not "")
            return;
        CUID = Guid.NewGuid().ToString();
        _ = Save();
    }

    /// <summary>A player who starts over is still the same customer.</summary>
    public void GoOnAs(PlayerOptions before)
    {
        (CUID, HasSentCreationDate) = (before.CUID, before.HasSentCreationDate);
        _ = Save();
    }

    public void ResetTimesBoughtEnergy()
    {
        DailyEnergyPurchaseCount = 0;
        _ = Save();
    }

    public bool TryToGetDurationLTO(string itemID, [NotNullWhen(true)] out V1.DurationLTO? durationLto) =>
        DurationLtos.TryGetValue(itemID, out durationLto);

    /// <summary>Starts an offer that does not run yet.</summary>
    public V1.DurationLTO AddDurationLTO(LTOItemModel ltoModel)
    {
        var offer = new V1.DurationLTO { ItemId = ltoModel.ShopItemIDString(), EndTime = Clock.Now.AddHours(ltoModel.DurationInHours) };
        DurationLtos.Add(offer.ItemId, offer);
        _ = Save();
        return offer;
    }

    public override V1.PlayerOptions ToProtoBufV1() => new()
    {
        PlayerName = PlayerName,
        DailyEnergyPurchaseCount = DailyEnergyPurchaseCount,
        LastBoughtEnergy = LastBoughtEnergy,
        HasSentCreationDate = HasSentCreationDate,
        DailyAdViews = DailyAdViews,
        LastDailyAdViewsReset = LastDailyAdViewsReset,
        Cuid = CUID,
        DailyResearchSkipPurchaseCount = DailyResearchSkipPurchaseCount,
        LastBoughtResearchSkip = LastBoughtResearchSkip,
        HasPurchasedProduct = HasPurchasedProduct,
        DurationLtos = [.. DurationLtos.Values],
    };
}
