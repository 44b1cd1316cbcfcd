namespace Nimbara.Rewards;

/// <summary>Where gifts wait for their place on the board. They also fly here while there is none to be seen.</summary>
public sealed class GiftPlace : Element
{
    public GiftPlace() : base("Gifts")
    {
        var count = new Badge();
        var button = new RoundButton("items/parcel_1", "Gift") { Radius = 64, Children = { count } };
        View = button.Add(new GiftView { ItemDisplay = button.Picture, ItemCount = count });
        button.Clicked.Add(() => View.OnClick?.Invoke());
        Size = new Vector2(128);
        Components.Add(new CurrencyLocation(RewardType.MERGE_ITEM));
        Children.Add(button);
    }

    public GiftView View { get; }
}
