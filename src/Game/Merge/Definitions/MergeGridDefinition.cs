namespace Drennic.Merge;

/// <summary>An authored board: the one of a new game, or one for tests.</summary>
public sealed class MergeGridDefinition
{
    public string id { get; init; } = "";

    public MergeGridState data { get; init; } = new();

    /// <summary>Lays it out in place of the running board.</summary>
    public void LoadGrid() => EventManager.TriggerEvent(new MergeLoadGridEvent(data));
}
