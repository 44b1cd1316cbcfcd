using System.Globalization;

/// <summary>An item of a merge tree on its tile. Of an undiscovered item, only the shape is visible.</summary>
public sealed class ProgressionItemFrameView : Element
{
    private static readonly Color unseen = Color.Hex("5B7E8D");

    private readonly Picture ground = new("board/tile_open");
    private readonly Picture item = new();
    private readonly Label caption = new() { Style = TextStyles.Label, Color = Palette.Text2, Align = Side.Center };
    private readonly Element reticle = new("Reticle")
    {
        Margin = 0, Active = false, Components = { new HexagonRing() },
    };

    public ProgressionItemFrameView(ItemModel model, float scale = 1) : base(model.ItemName)
    {
        AssetLoader.LoadItemSprite(item, model);
        Children.Add(
        [
            new Element("Tile") { At = Side.Top, Size = TileView.Size * scale, Components = { ground }, Children = { reticle, new Element("Item") { Size = new(118 * scale), Offset = new(0, 4 * scale), Components = { item } } } },
            new Element("Caption") { Along = Side.Bottom, Size = new(0, 36 * scale), Components = { caption } },
        ]);
        caption.Text = model.Level.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>With the caption.</summary>
    public static Vector2 FullSize { get; } = TileView.Size + new Vector2(0, 40);

    /// <summary>The one that the player asked about.</summary>
    public bool IsChosen { set => reticle.Active = value; }

    public void SetFrameLocked()
    {
        ground.Fade = 0.7f;
        item.Silhouette = true;
        item.Color = unseen;
    }

    /// <summary>How often a generator gives it.</summary>
    public void SetProbablityText(string probablity) => caption.Text = probablity + "%";

    public void ResetSetProbablityText() => caption.Text = "";
}
