using System.Globalization;

namespace Drennic.Merge;

/// <summary>An item in a drop table.</summary>
/// <param name="MergeTreeID">Its tree.</param>
/// <param name="TreeIndex">Its place in the tree, from 0: the level less 1.</param>
public sealed record ItemOdds(string MergeTreeID, int TreeIndex)
{
    public int Level => TreeIndex + 1;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{MergeTreeID} Lv.{Level}");
}
