namespace Drennic.Merge;

/// <summary>What a player sees of a tile.</summary>
public sealed class TileView : View
{
    public ItemView? Item { get; init; }

    public Vector2Int GridPosition { get; private set; }

    public void Configure(Vector2Int position) => GridPosition = position;

    /// <summary>Moves the tile down when it stands in an odd column, once it is laid out.</summary>
    public void SetOffset() { }

    public void SetTileStatus(TileStatus status, string? statusSprite, bool interactable, float itemOpacity)
    {
        if (Item is null)
            return;
        Item.Interactable = interactable;
        Item.SetItemLocked(status != TileStatus.DEFAULT);
    }

    public void SetSelected(bool selected) { }

    /// <summary>Its item was handed in for a task.</summary>
    public void PlayTaskClaimedAnimation() { }

    /// <summary>Where its items come from, in the world.</summary>
    public Vector3 GetSpawnPosition() => Owner.Position;
}
