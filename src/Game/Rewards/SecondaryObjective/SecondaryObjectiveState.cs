namespace Nimbara.SecondaryObjective;

/// <summary>The objective beside the story, and those that are done.</summary>
public sealed class SecondaryObjectiveState : FeatureState<V1.SecondaryObjective>
{
    public string CurrentObjectiveID { get; set; } = "";
    public int CurrentProgression { get; set; }
    public List<string> CompletedObjectiveIDs { get; set; } = [];

    public override V1.SecondaryObjective ToProtoBufV1() => new()
    {
        CurrentObjectiveId = CurrentObjectiveID,
        CurrentProgression = CurrentProgression,
        CompletedObjectiveIds = [.. CompletedObjectiveIDs],
    };
}
