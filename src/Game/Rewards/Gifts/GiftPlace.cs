namespace Nimbara.Rewards;

/// <summary>Shows the gifts that wait to be put on the board. New gifts fly here, even if there are none yet.</summary>
public sealed class GiftPlace : Element
{
    private const float Radius = 64;

    /// <summary>How far each gift looks out from behind the one above it.</summary>
    private const float Step = 20;

    public GiftPlace() : base("Gifts")
    {
        var count = new Badge();
        var expectation = new Element("Expectation") { Size = new(76), Components = { new Picture("icons/gift") { Color = Palette.Rule } } };
        var button = new RoundButton("items/parcel_1", "Gift") { Radius = Radius, Children = { expectation, count } };
        var cards = new[] { Card(2), Card(1) };
        View = button.Add(new GiftView { ItemDisplay = button.Picture, Expectation = expectation, ItemCount = count, Cards = cards });
        button.Clicked.Add(() => View.OnClick?.Invoke());
        Size = new Vector2(128);
        Components.Add(new CurrencyLocation(RewardType.MERGE_ITEM));
        Children.Add([.. cards, button]);
    }

    public GiftView View { get; }

    /// <summary>The visible edge of a gift below the newest one.</summary>
    private static Element Card(int below) => new("Card")
    {
        Active = false, Size = new(Radius * 2 - below * 6), Offset = new(0, below * Step),
        Components = { new Shape { Form = ShapeForm.Ellipse, Fill = Color.Mix(Color.White, Palette.Rule, below * 0.4f), Border = new(3, Palette.Rule) } },
    };
}
