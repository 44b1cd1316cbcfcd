using Drennic.Currency;
using Drennic.Merge;
using Drennic.Util;
using Nimbara.Tasks;

namespace Nimbara.Story;

/// <summary>A mission as it was authored.</summary>
public sealed class MissionModel : Model
{
    public string MissionID { get; init; } = "";

    /// <summary>What the player must own to complete it. A mission that asks for nothing makes no merge tasks.</summary>
    public CurrencyAmount Requirement { get; init; }

    /// <summary>Merge trees whose producers tasks are made for, besides those that the player owns.</summary>
    public WeightedList<MergeTreeModel> PreferredMergeTrees { get; init; } = new();

    /// <summary>From what to what a task may be worth; empty for the usual ranges.</summary>
    public List<Vector2> EVRanges { get; init; } = [];

    /// <summary>0 for the usual number.</summary>
    public int TaskQueueSize { get; init; }

    /// <summary>How many tasks the mission makes in all; -1 for no limit.</summary>
    public int TaskGenerationLimit { get; init; }

    /// <summary>Tasks that come first when the mission starts.</summary>
    public List<MergeTaskState> TaskOverrides { get; init; } = [];
}
