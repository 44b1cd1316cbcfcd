namespace Nimbara.SecondaryObjective;

/// <summary>All side objectives, in a chain that starts with the first one.</summary>
public sealed class SecondaryObjectiveQueueModel : Model
{
    public IReadOnlyList<SecondaryObjectiveModel> AllObjectives { get; init; } = [];

    /// <exception cref="DefinitionException">The file is missing, or something in it is wrong.</exception>
    public static SecondaryObjectiveQueueModel Load() => Definitions.Read<SecondaryObjectiveQueueModel>("progression/side-objectives",
        DefinitionReference.To(Definitions.Read<CharacterModelList>("story/characters").Characters, character => character.CharacterType.ToString()));

    public SecondaryObjectiveModel? GetFirstModel() => AllObjectives.FirstOrDefault();

    public SecondaryObjectiveModel? GetModelByID(string id) => AllObjectives.FirstOrDefault(objective => objective.ObjectiveID == id);

    /// <summary>Searches from the first one, so that a skipped one comes as soon as it can be done.</summary>
    public SecondaryObjectiveModel? GetNextValidModel(IReadOnlyCollection<string> completed) =>
        Chain().FirstOrDefault(objective => !completed.Contains(objective.ObjectiveID) && objective.IsValid());

    /// <summary>In the order in which they follow each other, each once.</summary>
    internal IEnumerable<SecondaryObjectiveModel> Chain()
    {
        var seen = new HashSet<SecondaryObjectiveModel>();
        for (var objective = GetFirstModel(); objective is not null && seen.Add(objective); objective = GetModelByID(objective.NextObjectiveID))
            yield return objective;
    }
}
