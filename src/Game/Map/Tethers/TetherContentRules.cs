namespace Nimbara.Maps.POI;

/// <summary>Checks that something can be left at every place on the map.</summary>
public static class TetherContentRules
{
    /// <param name="places">The kinds of places.</param>
    /// <param name="items">What can be left there.</param>
    /// <param name="rewards">All that players are given.</param>
    public static IEnumerable<string> FindFaults(TetherDistributionModel places, TetherItemList items, IReadOnlyCollection<Reward> rewards)
    {
        var given = rewards.Where(static reward => reward.RewardType == RewardType.TETHER).Select(static reward => reward.RewardValueString).ToHashSet();
        return
        [
            .. given.Where(id => items.GetItemByID(id) is null).Select(static id => $"tether-items: there is no \"{id}\", which is given."),
            .. places.tetherDistributions.GetList().Select(static place => place.tetherType).Distinct()
                .Where(type => !items.TetherItems.Exists(item => item.TetherItemType == type && given.Contains(item.TetherItemID)))
                .Select(static type => $"tether-places, {type}: these places wait for ever, because nothing for them is given."),
        ];
    }
}
