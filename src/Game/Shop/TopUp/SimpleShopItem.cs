namespace Nimbara.Shop;

/// <summary>Some energy, and the button that gets it.</summary>
public sealed class SimpleShopItem : Card
{
    public SimpleShopItem(string name) : base(name)
    {
        var look = CurrencyLook.Of(CurrencyType.ENERGY);
        ItemValue = new Label { Style = TextStyles.Panel, Color = look.Text, Align = Side.Center };
        PurchaseButton = new AmountButton(name, textSize: 38) { Along = Side.Bottom, Size = new(-36, 112), Offset = new(0, 18) };
        Grow = 1;
        Children.Add(
        [
            new Element("Well")
            {
                Margin = new(18, 18, 18, 148), Components = { new Shape { Corner = 22, Fill = look.Light } },
                Children =
                {
                    new Element("Picture") { Size = new(176), Offset = new(0, 24), Components = { new Picture("items/energy") } },
                    new Element("Amount") { Along = Side.Bottom, Size = new(0, 50), Offset = new(0, 10), Components = { ItemValue } },
                },
            },
            PurchaseButton,
        ]);
    }

    public Label ItemValue { get; }

    public AmountButton PurchaseButton { get; }

    public void SetInteractable(bool isInteractable) => PurchaseButton.Interactable = isInteractable;
}
