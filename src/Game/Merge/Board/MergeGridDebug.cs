namespace Drennic.Merge;

/// <summary>Stands beside the <see cref="MergeGridManager"/>, so that developers can build the board again while the game runs.</summary>
public sealed class MergeGridDebug : Component
{
    public void BuildDebugGrid()
    {
        var manager = Owner.Get<MergeGridManager>()!;
        manager.CreateMergeGrid(manager.MergeGridDefinition);
    }
}
