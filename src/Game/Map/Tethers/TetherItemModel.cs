using System.Globalization;

namespace Nimbara.Maps.POI;

/// <summary>A kind of tether item, as it was authored.</summary>
public sealed class TetherItemModel : Model
{
    public string TetherItemID { get; init; } = "";

    /// <summary>The kind of place that asks for it.</summary>
    public TetherType TetherItemType { get; init; }

    /// <summary>-1 for no limit.</summary>
    public int NumberOfUses { get; init; }

    public string TetherItemName { get; init; } = "";

    public string TetherItemObjective { get; init; } = "";

    /// <summary>How long it stays out, in hours.</summary>
    public int Duration { get; init; }

    /// <summary>In crystals, for the whole time.</summary>
    public int SkipCost { get; init; }

    public DropTableModel? RewardDropTable1 { get; init; }
    public DropTableModel? RewardDropTable2 { get; init; }
    public DropTableModel? RewardDropTable3 { get; init; }

    /// <summary>The template of what stands at the place meanwhile.</summary>
    public string ModelReference { get; init; } = "";

    public Color TetherBeamColour { get; init; }

    public string SpriteAssetKey => NimbaraUtils.GenerateTetherItemSpriteAssetKey(TetherItemID);

    /// <summary>Each gives one thing.</summary>
    internal IEnumerable<DropTableModel> RewardDropTables => new[] { RewardDropTable1, RewardDropTable2, RewardDropTable3 }.OfType<DropTableModel>();

    public WeightedList<ItemOdds> GetRewardOdds()
    {
        var odds = new WeightedList<ItemOdds>();
        foreach (var table in RewardDropTables)
            odds.AddRange(table.OddsTable);
        return odds;
    }

    /// <summary>The levels of the possible rewards, for the analytics; a blank when there are none.</summary>
    public string GetRewardsCandidatesString()
    {
        var candidates = GetRewardOdds().GetList().Select(static odds => odds.TreeIndex.ToString(CultureInfo.InvariantCulture));
        return string.Join(",", candidates) is { Length: > 0 } text ? text : " ";
    }

    public int RewardCount() => 1 + (RewardDropTable2 is null ? 0 : 1) + (RewardDropTable3 is null ? 0 : 1);
}
