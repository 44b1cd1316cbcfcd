namespace Drennic.Merge;

/// <summary>The saved board, as columns of rows of tiles.</summary>
public sealed partial class MergeGridState
{
    public List<Col> col { get; set; } = [];
}
