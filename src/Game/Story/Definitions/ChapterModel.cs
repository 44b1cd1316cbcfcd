using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Story;

/// <summary>Missions that belong together, in the order in which they are played.</summary>
public sealed class ChapterModel : Model
{
    /// <summary>The ids of its missions begin with it.</summary>
    public string ChapterID { get; init; } = "";

    public string ChapterName { get; init; } = "";

    public string Description { get; init; } = "";

    public IReadOnlyList<MissionModel> Missions { get; init; } = [];

    public MissionModel? GetFirstMission()
    {
        if (Missions is [var first, ..])
            return first;
        Log.Error($"ChapterModel {ChapterID} has invalid mission configuration!");
        return null;
    }

    public bool TryFindMission(string? id, [NotNullWhen(true)] out MissionModel? mission)
    {
        mission = string.IsNullOrEmpty(id) ? null : Missions.FirstOrDefault(candidate => candidate.MissionID == id);
        return mission is not null;
    }
}
