namespace Drennic.Merge;

/// <summary>How the tiles of a board look.</summary>
public sealed class TileModel : Model
{
    /// <summary>The template of a tile.</summary>
    public string GridTileAsset { get; init; } = "";

    public string tileHiddenSprite { get; init; } = "";

    public string tileLockedSprite { get; init; } = "";

    /// <summary>The opacity of the item on a hidden tile.</summary>
    public float HiddenOpacity { get; init; }

    /// <summary>The opacity of the item on a locked tile.</summary>
    public float LockedOpacity { get; init; }
}
