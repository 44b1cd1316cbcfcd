namespace Nimbara.Shop;

/// <summary>A shelf: its name, its cards, and below them the time until it is restocked.</summary>
public sealed class ShopGroupPanel : Panel
{
    private const float Gap = 22;

    /// <param name="isBundle">Its cards are as wide as the shelf.</param>
    public ShopGroupPanel(bool isBundle) : base("Shelf")
    {
        var title = new Label { Style = TextStyles.Panel, Color = Palette.Text, Fit = LabelFit.Height };
        var header = new Words("", TextStyles.Label, Palette.Text2, LabelFit.Both);
        var time = new Words("", TextStyles.Label, Palette.Text2, LabelFit.Both);
        var restock = new AmountButton("Restock") { At = Side.Right, Size = new(290, 96) };
        var cards = new Element("Cards") { Components = { isBundle ? new Column { Spacing = Gap, Stretch = true, FitHeight = true } : Rows() } };
        var footer = new Element("Footer")
        {
            Size = new(0, 96),
            Children =
            {
                new Element("Time")
                {
                    Margin = 0, Components = { new Row { Spacing = 12, Align = Side.Left } },
                    Children = { new Element("Clock") { Size = new(34), Components = { new Picture("icons/clock") { Color = Palette.Text2 } } }, header, time },
                },
                restock,
            },
        };
        View = new ShopGroupView
        {
            ShopItemGrid = cards, GroupTitle = title, RefreshTimerHeaderText = header.Label, RefreshTimer = time.Add(new TimerUI { TimerText = time.Label }),
            Footer = footer, RefreshGroupShopItem = restock.Add(new RefreshGroupShopItemView { PurchaseButton = restock }),
        };
        Components.Add(new Column { Padding = new(28, 32, 28, 32), Spacing = Gap, Stretch = true, FitHeight = true });
        Components.Add(View);
        Children.Add([new Element("Title") { Components = { title } }, cards, footer]);
    }

    public ShopGroupView View { get; }

    private static Grid Rows() => new() { Cell = ShopCard.CardSize, Spacing = new(Gap), Columns = 3, FitHeight = true };
}
