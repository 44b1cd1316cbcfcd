using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Shop;

/// <summary>A shelf of the shop, which may be restocked again and again.</summary>
public sealed class ShopGroupDefinition
{
    /// <summary>The id of the shelf, with an empty item id.</summary>
    public ShopID groupShopID { get; init; }

    public string GroupName { get; init; } = "";

    /// <summary>A shelf for tests: restocking it does not save the game.</summary>
    public bool IsDebug { get; init; }

    public int Refresh_Hours { get; init; }

    public int Refresh_Minutes { get; init; }

    public int Refresh_Seconds { get; init; }

    /// <summary>The prices of the early restocks, in order. After the last one, its price remains. Without any, there is no early restock.</summary>
    public List<CurrencyAmount> RefreshCost { get; init; } = [];

    public List<ShopItemDefinition> ShopItems { get; init; } = [];

    /// <summary>Its items are sets of things, each with a card as wide as the shop.</summary>
    public bool IsShopBundle { get; init; }

    /// <summary>Whether it is restocked when its time has passed. Otherwise it disappears.</summary>
    public bool CanRefreshAfterTimeOut { get; init; } = true;

    /// <summary>The time between restocks; zero if there are none.</summary>
    public TimeSpan RefreshSpan =>
        TimeSpan.FromHours(Refresh_Hours) + TimeSpan.FromMinutes(Refresh_Minutes) + TimeSpan.FromSeconds(Refresh_Seconds);

    public bool TryGetItemDefinitionByID(ShopID id, [NotNullWhen(true)] out ShopItemDefinition? item)
    {
        item = ShopItems.Find(candidate => candidate.itemShopID == id);
        if (item is null)
            Log.Warning($"{ShopController.LOG_TAG} Cannot find item: [{id}]");
        return item is not null;
    }

    /// <summary>What the next early restock costs now: the less time is left on the clock, the less.</summary>
    /// <param name="counter">How many were bought. The list may have become shorter since.</param>
    /// <param name="timer">The clock, if one runs.</param>
    public CurrencyAmount RefreshPrice(int counter, Operation? timer)
    {
        var listed = RefreshCost[Math.Clamp(counter, 0, RefreshCost.Count - 1)];
        return timer is null ? listed : listed with { Value = timer.PremiumCost((int)listed.Value) };
    }
}
