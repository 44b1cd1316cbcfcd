namespace Drennic.Merge;

/// <summary>The items that a generator or a merge can give, with their chances.</summary>
public sealed class DropTableModel : Model
{
    public string ID { get; init; } = "";

    /// <summary>The best entry is the last one.</summary>
    public WeightedList<ItemOdds> OddsTable { get; init; } = new();

    public ItemOdds? Roll() => OddsTable.GetRandom();

    /// <summary>The tree of every entry, in order, with repeats.</summary>
    public List<string> GetMergeTreeIDs() => [.. OddsTable.GetList().Select(odds => odds.MergeTreeID)];

    public override string ToString() => ID;
}
