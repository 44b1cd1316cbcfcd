namespace Drennic.Merge;

// How it is tapped, and follows the pointer.
public sealed partial class ItemView : IPress, IRelease, IClick, ITriggerEnter, ITriggerLeave
{
    /// <summary>How far the pointer moves before the item leaves its tile, in units of the canvas: 10 pixels of the usual window.</summary>
    private const float MinPixelMoveGrab = 20;

    /// <summary>How fast the middle of an item moves to the pointer, if the player has grabbed it elsewhere.</summary>
    private const float GripPace = 26;

    private readonly List<TileView> touched = [];
    private readonly List<Element> touchedStorages = [];
    private readonly List<TileController> hoverTiles = [];
    private TileController? nearestHoverTile;
    private TileView? collidingTile;
    private Vector2 pressPosition;
    private Vector3 grip;
    private double pressTime = double.NegativeInfinity;
    private bool isFollowingPointer;
    private bool swallowsClick;

    /// <summary>Whether it has just arrived; a quick tap was meant for what lay there before.</summary>
    private bool IsSettling
    {
        get => !display.TouchArea.TakesTouches;
        set => display.TouchArea.TakesTouches = !value;
    }

    /// <summary>Whether it takes touches at all. Decided by its tile.</summary>
    public bool Interactable { get; set; } = true;

    public bool CanDrag { get; set; } = true;

    public bool AllowTap { get; set; } = true;

    public bool IsAllowedToMergeAndSwap { get; set; } = true;

    /// <summary>Whether it can be merged but neither moved nor swapped.</summary>
    public bool CanOnlyMerge { get; set; }

    /// <summary>Whether the player holds it above the board, or it is still on its way to its tile.</summary>
    public bool IsAway => isLifted || (hasStarted && !showsMatch && Vector3.Distance(Owner.Position, tileHolder.Position) > MostNudged);

    private bool TakesTouches => Interactable && AllowTap && HasItem && !IsSettling;

    void IPress.OnPress(PointerEvent pointer)
    {
        swallowsClick = false;
        if (!TakesTouches)
            return;
        pressTime = Clock.Time;
        pressPosition = pointer.Position;
        if (!CanDrag)
            return;
        (isFollowingPointer, showsMatch) = (true, false);
        display.Collider.Rests = false;
        display.Animator.Stop("", resetProperties: false);
        ResetLocalPosition();
        ResetScaleAndRotation();
    }

    void IRelease.OnRelease(PointerEvent pointer)
    {
        if (!isFollowingPointer)
            return;
        if (!pointer.IsCancelled)
        {
            // The pointer may have moved on since the last frame, and what counts is where the player lets go.
            grip = Vector3.Zero;
            Follow(pointer.Position);
            Physics.TellFlatTriggers();
            isFollowingPointer = false;
            OnPointerUp?.Invoke(pointer);
        }

        EndDrag();
        // No tile took it.
        if (isLifted)
            ReturnToTile();
    }

    void IClick.OnClick(PointerEvent pointer)
    {
        if (!Interactable)
            OnTapCovered?.Invoke();
        else if (!swallowsClick && TakesTouches)
            OnTap?.Invoke();
        swallowsClick = false;
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (!isFollowingPointer)
            return;
        var tags = other.Owner.Tags;
        if (tags.Contains("Tile") && other.Owner.TryGet<TileView>(out var tile))
        {
            touched.Add(tile);
            collidingTile = tile;
            if (tile.Item != this)
                OnHoverEnter?.Invoke(tile.GridPosition);
        }
        else if (tags.Contains("Storage"))
        {
            touchedStorages.Add(other.Element);
            TellStorage();
        }
        else if (tags.Contains("CreaturePanel"))
        {
            OnCollidingWithUI?.Invoke(other.Owner.Get<CompanionMissionView>());
        }
    }

    void ITriggerLeave.OnTriggerLeave(Collider other)
    {
        if (!isFollowingPointer)
            return;
        var tags = other.Owner.Tags;
        if (tags.Contains("Tile") && other.Owner.TryGet<TileView>(out var tile))
        {
            touched.Remove(tile);
            if (tile.Item != this)
                OnHoverExit?.Invoke(tile.GridPosition);
        }
        else if (touchedStorages.Remove(other.Element))
        {
            TellStorage();
        }
        else if (tags.Contains("CreaturePanel"))
        {
            OnCollidingWithUI?.Invoke(null);
        }
    }

    /// <summary>A tile whose item could take this one.</summary>
    public void AddHoverTile(TileController tile) => hoverTiles.Add(tile);

    public void RemoveHoverTile(TileController tile)
    {
        hoverTiles.Remove(tile);
        tile.Item.View.HideMatchEffect();
        if (nearestHoverTile == tile)
            nearestHoverTile = null;
    }

    /// <summary>Drops the item on the tile below it, or lets it return.</summary>
    public void DropOnTile()
    {
        if (!isLifted || !AllowTap || !CanDrag || touchedStorages.Count > 0)
            return;
        var target = FindDropTile();
        ForgetDrag();
        Land();
        if (target is not null)
            OnCollisionWithTile?.Invoke(target.GridPosition);
        else
            ReturnToTile();
    }

    /// <summary>Resets everything that the drag has highlighted: tiles, the storage, and the widget of companion missions.</summary>
    public void ForgetDrag()
    {
        foreach (var tile in touched)
        {
            if (tile.Item != this)
                OnHoverExit?.Invoke(tile.GridPosition);
        }

        touched.Clear();
        hoverTiles.Clear();
        nearestHoverTile?.Item.View.HideMatchEffect();
        nearestHoverTile = null;
        collidingTile = null;
        if (touchedStorages.Count > 0)
        {
            touchedStorages.Clear();
            TellStorage();
        }

        OnCollidingWithUI?.Invoke(null);
    }

    private void TellStorage() => EventManager.TriggerEvent(new ItemHoverOnStorageEvent(touchedStorages.Count > 0 ? this : null));

    /// <summary>The tile that glows; otherwise the one under most of the item, or the last one that was.</summary>
    private TileView? FindDropTile()
    {
        if (nearestHoverTile is { } match)
            return match.View;
        return touched.Count > 0 ? touched.MinBy(tile => Vector3.DistanceSquared(tile.GetSpawnPosition(), Owner.Position)) : collidingTile;
    }

    private void Follow(Vector2 pointer)
    {
        if (!isLifted)
        {
            if (Vector2.Distance(pointer, pressPosition) < MinPixelMoveGrab * Canvas.Scale)
                return;
            swallowsClick = true;
            grip = Owner.Position - Canvas.ToWorld(pressPosition);
            Lift();
            OnDragStart?.Invoke();
        }

        grip *= MathF.Exp(-GripPace * Clock.RealDelta);
        Owner.Position = Canvas.ToWorld(pointer) + grip;
        ShowNearestMatch();
    }

    private void ShowNearestMatch()
    {
        TileController? nearest = null;
        var least = float.PositiveInfinity;
        foreach (var tile in hoverTiles)
        {
            var distance = Vector3.DistanceSquared(tile.View.GetSpawnPosition(), Owner.Position);
            if (distance < least)
                (nearest, least) = (tile, distance);
        }

        if (nearest == nearestHoverTile)
            return;
        nearestHoverTile?.Item.View.HideMatchEffect();
        nearest?.Item.View.ShowMatchEffect();
        nearestHoverTile = nearest;
    }

    /// <summary>Always ends the drag, whatever happens to the item.</summary>
    private void EndDrag()
    {
        isFollowingPointer = false;
        display.Collider.Rests = true;
        ForgetDrag();
    }
}
