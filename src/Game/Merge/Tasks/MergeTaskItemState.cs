namespace Nimbara.Tasks;

/// <summary>One item that a task asks for.</summary>
public sealed class MergeTaskItemState
{
    public string ItemId { get; set; } = "";

    /// <summary>Whether the board has it. Not saved.</summary>
    public bool AvailableOnGrid { get; set; }
}
