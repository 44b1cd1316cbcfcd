namespace Nimbara.Story;

/// <summary>Checks that every companion mission can be completed. Each fault names its mission.</summary>
public static class CompanionMissionRules
{
    public static IEnumerable<string> FindFaults(CompanionMissionModel missions) =>
        from mission in missions.Missions
        from fault in FindFaults(mission)
        select $"{mission.MissionID}: {fault}";

    private static IEnumerable<string> FindFaults(MissionModel mission)
    {
        if (mission.MissionType != MissionType.COMPANION)
            yield return "it is of another type.";
        if (mission.HostCharacter is null || mission.IntroCutscene is null || mission.OutroCutscene is null)
            yield return "somebody asks for it, and gives thanks.";
        if (mission.CompanionMissionRequirements is not [{ Count: > 0 }])
            yield return "it asks for some of one thing.";
        if (mission.Rewards.MissionRewards is not [{ IsCurrency: true }, ..])
            yield return "it pays, and a currency comes first.";
    }
}
