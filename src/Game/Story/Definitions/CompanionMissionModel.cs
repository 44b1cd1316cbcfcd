using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Story;

/// <summary>The missions that ask for items of the merge board.</summary>
public sealed class CompanionMissionModel : Model
{
    public IReadOnlyList<MissionModel> Missions { get; init; } = [];

    public bool TryGetMissionByID(string id, [NotNullWhen(true)] out MissionModel? mission)
    {
        mission = Missions.FirstOrDefault(candidate => candidate.MissionID == id);
        if (mission is null)
            Log.Warning($"Cannot find mission {id} in companion missions");
        return mission is not null;
    }
}

/// <summary>What a companion mission asks for.</summary>
public sealed record CompanionMissionRequirement(ItemModel Item, int Count);
