namespace Nimbara.SecondaryObjective;

/// <summary>Checks that every side objective can be reached and completed.</summary>
public static class SecondaryObjectiveRules
{
    public static IEnumerable<string> FindFaults(SecondaryObjectiveQueueModel queue, MergeTreeModelList trees)
    {
        var reached = queue.Chain().ToHashSet();
        return
        [
            .. queue.AllObjectives.Where(objective => !reached.Contains(objective)).Select(objective => $"{objective.ObjectiveID}: nothing leads to it."),
            .. queue.AllObjectives.Where(objective => !CanBeDone(objective, trees)).Select(objective => $"{objective.ObjectiveID}: it can never be done."),
            .. queue.AllObjectives.Where(objective => objective.ObjectiveGiver is null || objective.ObjectiveDescription.Length == 0 || objective.Rewards.Count == 0)
                .Select(objective => $"{objective.ObjectiveID}: somebody asks for it, says what, and pays."),
        ];
    }

    private static bool CanBeDone(SecondaryObjectiveModel objective, MergeTreeModelList trees) => objective.RequirementAmount > 0 && objective.ObjectiveType switch
    {
        SecondaryObjectiveType.MERGE => trees.MergeTrees.Any(tree => tree.MergeTreeID == objective.RequirementString),
        SecondaryObjectiveType.SCAN => Enum.IsDefined(typeof(CreatureType), objective.RequirementString),
        SecondaryObjectiveType.DISCOVER or SecondaryObjectiveType.HEAL =>
            objective.RequirementString.Length == 0 || Enum.IsDefined(typeof(CreatureType), objective.RequirementString),
        _ => false,
    };
}
