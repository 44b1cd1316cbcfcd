namespace Nimbara.Shop;

/// <summary>Several things for one price, as wide as the shop.</summary>
public sealed class OfferCard : Element
{
    public const float CardHeight = 412;

    private const float PictureWidth = 384;

    private static readonly Fill night = new Fill.Linear(35, (0, Color.Hex("1F6277")), (1, Color.Hex("12394B")));
    private static readonly Fill glow = new Fill.Radial(Side.Center, 0.5f, (0, Color.Hex("DFFFFA80")), (1, Color.Hex("DFFFFA00")));

    public OfferCard() : base("Offer")
    {
        var picture = new Picture();
        var info = new RoundButton("icons/info", "Detail", ButtonTone.Ink) { At = Side.TopRight, Offset = new(-22, -18), Radius = 38 };
        var price = new AmountButton("Buy", textSize: 52) { Size = new(0, 128) };
        var soldOut = new Label { Style = TextStyles.Panel, Color = Palette.Text2OnDark, Align = Side.Center };
        var left = new Words("", TextStyles.Item with { Size = 36 }, Palette.YellowLight, LabelFit.Both);
        var stock = new Words("", TextStyles.Small with { Weight = Weight.SemiBold }, Palette.Text2OnDark, LabelFit.Both);
        var rewards = new Element("Rewards") { Size = new(0, BundleReward.Length), Components = { new Row { Spacing = 12, Align = Side.Left } } };
        View = new ShopItemView
        {
            InfoButton = info.Clicked, PurchaseButton = price, RemainText = stock.Label, MainImage = picture, OutOfStockText = soldOut,
            RewardItemContainer = rewards, Countdown = left.Add(new OfferCountdown(left.Label)),
        };
        Size = new Vector2(0, CardHeight);
        Components.Add(new Shape { Corner = 40, Fill = night, TakesTouches = true });
        Components.Add(new Mask());
        Components.Add(View);
        Children.Add(
        [
            new Isobars(0.14f),
            new Element("Glow") { At = Side.Left, Pivot = Side.Center, Size = new(560), Offset = new(PictureWidth / 2, 0), Components = { new Shape { Fill = glow } } },
            new Element("Picture") { At = Side.Left, Pivot = Side.Center, Size = new(340), Offset = new(PictureWidth / 2, 4), Components = { picture } },
            new Element("Facts")
            {
                Margin = new(PictureWidth, 34, 36, 30), Components = { new Column { Spacing = 20, Stretch = true } },
                Children =
                {
                    new Element("State")
                    {
                        Size = new(0, 48), Components = { new Row { Spacing = 12, Align = Side.Left } },
                        Children =
                        {
                            new Element("Time")
                            {
                                Components = { new Row { Spacing = 12, Align = Side.Left, FitWidth = true } },
                                Children = { new Element("Clock") { Size = new(40), Components = { new Picture("icons/clock") { Color = Palette.YellowLight } } }, left },
                            },
                            new Element { Grow = 1 }, stock, new Element { Size = new(64, 1) },
                        },
                    },
                    rewards, price, new Element("Sold out") { Size = new(0, 128), Components = { soldOut } },
                },
            },
            info,
        ]);
    }

    public ShopItemView View { get; }
}
