namespace Drennic.Merge;

/// <summary>What a generator or a merge may give, and how likely each is.</summary>
public sealed class DropTableModel : Model
{
    public string ID { get; init; } = "";

    /// <summary>The best entry stands last.</summary>
    public WeightedList<ItemOdds> OddsTable { get; init; } = new();

    public ItemOdds? Roll() => OddsTable.GetRandom();

    /// <summary>The tree of every entry, in order, with repeats.</summary>
    public List<string> GetMergeTreeIDs() => [.. OddsTable.GetList().Select(odds => odds.MergeTreeID)];

    public override string ToString() => ID;
}
