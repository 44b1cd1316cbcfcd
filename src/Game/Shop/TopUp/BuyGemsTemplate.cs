using System.Globalization;

namespace Nimbara.Shop;

/// <summary>Tells the player that they do not have enough crystals, and leads to the shop.</summary>
public sealed class BuyGemsTemplate : PopupFrame
{
    private const string Description = "YOU DO NOT HAVE ENOUGH RESOURCES.\nWOULD YOU LIKE TO BUY MORE?";

    /// <summary>A day's worth of the shop's free ones.</summary>
    private const int Amount = 4;

    public BuyGemsTemplate()
    {
        var look = CurrencyLook.Of(CurrencyType.PREMIUM);
        var card = new TopUpCard(CurrencyType.PREMIUM, "characters/sal_default", "Not enough crystals") { Text = { Label = { Text = Description } } };
        var shop = new PushButton("Shop") { Size = new(0, 138), Label = { Style = TextStyles.BigButton }, Icon = "icons/shop" };
        card.Children.Add(
        [
            new Element("Offer")
            {
                Size = new(0, 236), Components = { new Shape { Corner = 30, Fill = look.Light }, new Row { Spacing = 28, Align = Side.Center } },
                Children =
                {
                    new Element("Picture") { Size = new(190), Components = { new Picture("items/crystals") } },
                    new Words(string.Create(CultureInfo.InvariantCulture, $"x{Amount}"), TextStyles.Moment, look.Text, LabelFit.Both),
                },
            },
            shop,
        ]);
        Show(card, card.Title.Label, shop);
    }
}
