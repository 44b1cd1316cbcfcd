using Trelvane.Core.Patterns;

namespace Drennic.Merge;

/// <summary>What a generator or a merge may give, and how likely each is.</summary>
public sealed class DropTableModel : Model
{
    public string ID { get; init; } = "";

    public override string ToString() => ID;
}
