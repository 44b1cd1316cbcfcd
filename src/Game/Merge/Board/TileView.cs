namespace Drennic.Merge;

/// <summary>A tile as the player sees it. Flat-topped hexagons stand in columns; every second one is lower by half a tile.</summary>
public sealed class TileView : View
{
    private const float OffsetPctY = 0.5f;

    private const float ClearingTime = 0.45f;

    /// <summary>Items that are handed in together leave one after another, within this many seconds.</summary>
    private const float MostClaimDelay = 0.3f;

    private readonly Subscriptions subscriptions = new();

    /// <summary>From corner to corner and from side to side.</summary>
    public static Vector2 Size { get; } = new(180, 156);

    /// <summary>From one column and row to the next.</summary>
    public static Vector2 Step { get; } = new(135, 156);

    public required ItemView Item { get; init; }

    /// <summary>The surface of the tile. It lies below the items of all tiles.</summary>
    public required Picture Ground { get; init; }

    /// <summary>The clouds over a tile that is not open yet.</summary>
    public required Picture TileStatusImage { get; init; }

    public required SceneObject SelectedHighlight { get; init; }

    /// <summary>How much is seen of the item.</summary>
    public required Group ItemCanvasGroup { get; init; }

    public Vector2Int GridPosition { get; private set; }

    public bool IsSelected { get; private set; }

    /// <summary>Called when the clouds have gone.</summary>
    public Action? Cleared { get; set; }

    public void Configure(Vector2Int position) => GridPosition = position;

    /// <summary>Places the tile, counted from the upper left corner of the board.</summary>
    public void SetOffset()
    {
        var lower = GridPosition.X % 2 == 0 ? 0 : OffsetPctY;
        Element.Offset = new Vector2(GridPosition.X, -GridPosition.Y - lower) * Step + new Vector2(Size.X, -Size.Y) / 2;
        Ground.Element.Offset = Element.Offset;
        // Neighbours show the same clouds from the other side.
        TileStatusImage.Element.LocalScale = new Vector3(GridPosition.Y % 2 == 0 ? 1 : -1, 1, 1);
    }

    /// <param name="status">Decides the surface.</param>
    /// <param name="statusSprite">The key of what covers the tile, if anything does.</param>
    /// <param name="interactable">Whether the item takes touches.</param>
    /// <param name="itemOpacity">How much of the item is seen.</param>
    public void SetTileStatus(TileStatus status, string? statusSprite, bool interactable, float itemOpacity)
    {
        Item.Interactable = interactable;
        Item.SetItemLocked(status != TileStatus.DEFAULT);
        Ground.Key = status == TileStatus.DEFAULT ? "board/tile_open" : "board/tile_locked";
        ItemCanvasGroup.Opacity = itemOpacity;

        var cover = TileStatusImage.Element;
        if (cover.Active && Element.IsActiveInScene)
            BlowCloudsAway();
        cover.Active = !string.IsNullOrEmpty(statusSprite);
        if (cover.Active)
            TileStatusImage.Key = statusSprite!;
    }

    public void SetSelected(bool selected)
    {
        SelectedHighlight.Active = selected;
        if (selected == IsSelected)
            return;
        IsSelected = selected;
        if (selected)
            Item.PlayItemSelectedAnimation();
        else
            Item.StopItemSelectedAnimation();
    }

    /// <summary>Its item was handed in for a task: a copy of it flashes up and shrinks away.</summary>
    public void PlayTaskClaimedAnimation()
    {
        if (!Element.IsActiveInScene)
            return;
        var delay = Chance.Range(0, MostClaimDelay);
        var time = GameParameters.Current.TaskClaimedAnimationTimeInSeconds;
        var white = new Picture("board/tile_open") { Silhouette = true, Color = Color.White.At(0) };
        var copy = Element.AddChild(new Element("Handed in")
        {
            Margin = 0, Components = { new Picture("board/tile_complete") },
            Children = { new Element("Item") { Size = new(128), Components = { new Picture { Sprite = Item.Sprite } } }, new Element("WhiteHexMask") { Margin = 0, Components = { white } } },
        });
        white.FadeTo(1, time / 2).Delay(delay);
        copy.ScaleTo(0, time).Ease(Ease.InBack).Delay(delay).OnCompleted(copy.Destroy);
    }

    /// <summary>Where its items come from, in the world.</summary>
    public Vector3 GetSpawnPosition() => Owner.Position;

    protected override void OnCreated()
    {
        Item.OnTapCovered = StirClouds;
        subscriptions.Add<MergeItemSpawnToGridEvent>(OnItemSpawnToGrid);
    }

    protected override void OnDestroyed() => subscriptions.End();

    private void OnItemSpawnToGrid(MergeItemSpawnToGridEvent e)
    {
        if (e.GridPosition == GridPosition)
            Item.AwaitingSpawnAnimation = true;
    }

    /// <summary>What covered the tile fades, and two clouds drift off to the sides.</summary>
    private void BlowCloudsAway()
    {
        var old = new Picture { Sprite = TileStatusImage.Sprite };
        old.FadeTo(0, ClearingTime).Ease(Ease.OutCubic).OnCompleted(() => old.Owner.Destroy());
        Element.Children.Add(new Element("Clearing") { Margin = 0, Components = { old } });
        Puff(new Vector2(128, 10), 1.35f);
        Cleared?.Invoke();
    }

    /// <summary>The player tapped the clouds. They stir, and stay.</summary>
    private void StirClouds() => Puff(new Vector2(34, -22), 0.9f);

    /// <summary>A cloud drifts off to each side.</summary>
    private void Puff(Vector2 way, float scale)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var picture = new Picture("board/cloud") { Color = Color.White.At(0.85f) };
            var cloud = Element.AddChild(new Element("Cloud") { Size = new(126, 66), Offset = new(side * 18, -34), Components = { picture } });
            cloud.OffsetTo(way with { X = side * way.X }, ClearingTime).Ease(Ease.OutCubic);
            cloud.ScaleTo(scale, ClearingTime).Ease(Ease.OutCubic);
            picture.FadeTo(0, ClearingTime).Ease(Ease.InQuad).OnCompleted(cloud.Destroy);
        }
    }
}
