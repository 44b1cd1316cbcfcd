namespace Nimbara.Shop;

/// <summary>Shows the first offer on the map, with its remaining time. Hidden if there is none.</summary>
public sealed class OfferButton : Panel
{
    public OfferButton() : base("Offer")
    {
        var picture = new Picture();
        var look = CurrencyLook.Of(CurrencyType.PREMIUM);
        var left = new Label { Style = TextStyles.Small with { Weight = Weight.SemiBold, Tabular = true }, Color = look.Text, Align = Side.Center, Fit = LabelFit.Shrink };
        var loading = new Element("Loading") { Margin = 0, Active = false, Components = { new LoadingDots() } };
        Size = new Vector2(204, 176);
        Surface.Corner = 36;
        Surface.Fill = look.Light;
        var button = new Button { Clicked = { static () => EventManager.TriggerEvent(new PopupOpenLTOEvent()) } };
        Components.Add(button);
        Components.Add(new YieldToPress(button));
        var countdown = new OfferCountdown(left);
        Components.Add(countdown);
        Components.Add(new LTOButtonView { ItemImage = picture, Countdown = countdown, LoadingObject = loading });
        Components.Add(new PopIn());
        Children.Add(
        [
            new Element("Picture") { At = Side.Top, Size = new(116), Offset = new(0, -10), Components = { picture } },
            loading,
            new Element("Left") { Along = Side.Bottom, Size = new(-16, 36), Offset = new(0, 12), Components = { left } },
        ]);
    }
}
