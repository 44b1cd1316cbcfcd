namespace Drennic.Merge;

/// <summary>Shows the item of a tile, and reports touches. It does not know the rules of the board.</summary>
public sealed partial class ItemView(ItemDisplay display) : View
{
    private readonly Subscriptions subscriptions = new();

    // What the player's finger does, for the item's controller.

    public Action? OnTap { get; set; }

    /// <summary>Tapped while clouds lie over it.</summary>
    public Action? OnTapCovered { get; set; }

    public Action? OnDragStart { get; set; }

    public Action<Vector2Int>? OnHoverEnter { get; set; }

    public Action<Vector2Int>? OnHoverExit { get; set; }

    /// <summary>Dropped on a tile.</summary>
    public Action<Vector2Int>? OnCollisionWithTile { get; set; }

    public Action<PointerEvent>? OnPointerUp { get; set; }

    /// <summary>The dragged item touches the widget of a companion mission, or null when it left it.</summary>
    public Action<CompanionMissionView?>? OnCollidingWithUI { get; set; }

    /// <summary>Called when the item is taken off the tile.</summary>
    public Action? OnSpriteUpdate { get; set; }

    /// <summary>Colours the tile for as long as the item lies there.</summary>
    public required Picture Background { get; init; }

    protected override void OnStarted()
    {
        hasStarted = true;
        tileHolder = Owner.Parent!;
        subscriptions.Add<MergeGridMatchFoundEvent>(OnMatchFound);
        subscriptions.Add<MergeGridUpdatedEvent>(OnGridUpdated);
        subscriptions.Add<DebugShowMergeCollider>(OnShowCollider);
    }

    protected override void OnDestroyed() => subscriptions.End();

    protected override void OnUpdate()
    {
        if (isFollowingPointer)
            Follow(Pointer.Position);
    }

    /// <summary>If the board is hidden during an animation, the item is back on its tile when the board appears again.</summary>
    protected override void OnDisabled()
    {
        IsSettling = isNudging = showsMatch = false;
        display.Animator.Stop("", resetProperties: false);
        EndDrag();
        Land();
        ResetLocalPosition();
        ResetScaleAndRotation();
    }

    /// <summary>Lets developers see where an item can be touched.</summary>
    private void OnShowCollider(DebugShowMergeCollider e) => display.TouchArea.Fill = e.Show ? Palette.Red.At(0.7f) : null;
}
