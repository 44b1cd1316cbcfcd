namespace Nimbara.SecondaryObjective;

/// <summary>All wishes. They follow each other from the first one on.</summary>
public sealed class SecondaryObjectiveQueueModel : Model
{
    public IReadOnlyList<SecondaryObjectiveModel> AllObjectives { get; init; } = [];

    /// <exception cref="DefinitionException">The file is missing, or something in it is wrong.</exception>
    public static SecondaryObjectiveQueueModel Load() => Definitions.Read<SecondaryObjectiveQueueModel>("progression/side-objectives",
        DefinitionReference.To(Definitions.Read<CharacterModelList>("story/characters").Characters, character => character.CharacterType.ToString()));

    public SecondaryObjectiveModel? GetFirstModel() => AllObjectives.FirstOrDefault();

    public SecondaryObjectiveModel? GetModelByID(string id) => AllObjectives.FirstOrDefault(objective => objective.ObjectiveID == id);

    /// <summary>From the first one, so that one that was passed over comes as soon as it can be done.</summary>
    public SecondaryObjectiveModel? GetNextValidModel(IReadOnlyCollection<string> completed) =>
        Chain().FirstOrDefault(objective => !completed.Contains(objective.ObjectiveID) && objective.IsValid());

    /// <summary>As they follow each other. A loop ends where it closes.</summary>
    internal IEnumerable<SecondaryObjectiveModel> Chain()
    {
        var seen = new HashSet<SecondaryObjectiveModel>();
        for (var objective = GetFirstModel(); objective is not null && seen.Add(objective); objective = GetModelByID(objective.NextObjectiveID))
            yield return objective;
    }
}
