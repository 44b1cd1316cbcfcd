namespace Nimbara.UI;

/// <summary>Shows all rewards together on a dark background.</summary>
public sealed class RewardPopupTemplate : Element
{
    public RewardPopupTemplate() : base("Reward")
    {
        var title = new Label("Reward") { Style = TextStyles.Moment, Color = Color.White, Align = Side.Center, Fit = LabelFit.Shrink };
        var plates = new HexGrid { FitWidth = true, FitHeight = true };
        var group = new Group();
        var display = new PopupDisplay { TitleTextDisplay = title, SuccessAnimationLengthInSeconds = 1.5f };
        var flights = new PopupWithRewards { PopupDisplay = display, CanvasGroup = group };
        var view = new RewardPopupView { RewardGrid = plates, PopupDisplay = display, PopupWithRewards = flights };
        Margin = 0;
        Components.Add(group);
        Components.Add(display);
        Components.Add(view);
        Components.Add(flights);
        Components.Add(new PopupFadeOutOnClose { PopupDisplay = display, CanvasGroup = group, PlayOnSuccess = false });
        Children.Add(
        [
            new Night(),
            new Element("Moment")
            {
                Offset = new(0, Night.Middle), Components = { new PopIn() },
                Children = { Night.Ripple(), new Confetti(), new Element("Plates") { Components = { plates } } },
            },
            new Element("Title") { Size = new(960, 100), Offset = new(0, -400), Components = { title } },
            new PushButton("Claim")
            {
                Size = new(540, 146), Offset = new(0, -755), Label = { Style = TextStyles.BigButton }, Clicked = { view.Claim },
            },
        ]);
    }
}
