namespace Drennic.Merge;

/// <summary>A column of the saved board.</summary>
public sealed class Col
{
    public List<TileState> Row { get; set; } = [];
}
