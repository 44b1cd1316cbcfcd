namespace Drennic.Merge;

/// <summary>Brings the merge board up. Empty until the board is there: the game does not start without one.</summary>
public sealed class MergeGridManager : Component
{
    public void Initialize() { }
}
