namespace Drennic.Merge;

/// <summary>Shrinks the board, with all that lies on it, when its place is lower than the board is high.</summary>
public sealed class AspectRatioGridScaler : Component
{
    private Vector2 place;
    private Vector2 board;

    /// <returns>The factor by which the board is smaller than it was designed.</returns>
    public float ScaleGrid()
    {
        (place, board) = (((Element)Owner.Parent!).Rect.Size, Element.Size);
        var (placeRatio, gridAspectRatio) = (place.X / place.Y, board.X / board.Y);
        var factor = placeRatio > gridAspectRatio ? gridAspectRatio / placeRatio : 1;
        Owner.LocalScale = new Vector3(factor);
        EventManager.TriggerEvent(new MergeGridResizedEvent(factor));
        return factor;
    }

    protected override void OnStarted() => ScaleGrid();

    /// <summary>The window may change its size at any time, in the middle of a drag, too.</summary>
    protected override void OnUpdate()
    {
        if (place != ((Element)Owner.Parent!).Rect.Size || board != Element.Size)
            ScaleGrid();
    }
}
