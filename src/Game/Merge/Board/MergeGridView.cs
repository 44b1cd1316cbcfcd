using Drennic.Events;

namespace Drennic.Merge;

/// <summary>What a player sees of the board.</summary>
public sealed class MergeGridView : View
{
    /// <summary>Below which the tiles stand; the view's own object by default.</summary>
    public SceneObject? GridContainer { get; init; }

    /// <param name="template">Of one tile.</param>
    /// <param name="callback">Gets the tile's view.</param>
    /// <param name="gridPosition">Names the tile.</param>
    public void SpawnTileOnGrid(string template, Action<TileView> callback, Vector2Int gridPosition)
    {
        if (Assets.Build(template) is not { } tile)
            return;
        tile.Name = $"tile_{gridPosition.X}_{gridPosition.Y}";
        (GridContainer ?? Owner).AddChild(tile);
        if (tile.GetInChildren<TileView>(includeInactive: true) is { } view)
            callback(view);
    }

    /// <summary>Two items became one.</summary>
    public void OnMerge() { }

    protected override void OnEnabled() => EventManager.TriggerEvent(new MergeGridViewEnabledEvent());

    protected override void OnDisabled() => EventManager.TriggerEvent(new MergeViewDisabledEvent());
}
