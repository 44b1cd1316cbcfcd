namespace Nimbara.Shop;

public sealed class BuyEnergyTemplate : PopupFrame
{
    public BuyEnergyTemplate()
    {
        var card = new TopUpCard(CurrencyType.ENERGY, "items/energy_5", "More energy?");
        var (ad, gems) = (new SimpleShopItem("Watch"), new SimpleShopItem("Buy"));
        var shop = new PushButton("Shop", ButtonTone.White) { Size = new(0, 112), Icon = "icons/shop" };
        card.Children.Add([new Element("Offers") { Size = new(0, 404), Components = { new Row { Spacing = 28, Stretch = true } }, Children = { ad, gems } }, shop]);
        Components.Add(new BuyEnergyPopupView { Description = card.Text.Label, EnergyAdItem = ad, EnergyGemPurchase = gems, GoToShopButton = shop });
        Show(card, card.Title.Label, shop);
    }
}
