namespace Nimbara.UI.PopUps;

/// <summary>
/// The root of a pop-up: a panel, and the glass that can cover the pop-ups below it. Give it the button that accepts,
/// which stands where the template puts it:
/// <code>
/// var accept = new PushButton("Sign here");
/// return new PopupFrame(new DialogCard("characters/sal_default", "One more parcel", "Heavy, too.") { Children = { accept } }, accept);
/// </code>
/// </summary>
public sealed class PopupFrame : Element
{
    private const float SlideTime = 0.4f;
    private const float SlideFrom = 640;

    public PopupFrame(DialogCard card, PushButton? accept = null) : this(card, card.Title, card.Text, card, CornerButton(), accept)
    {
        card.Components.Add(new PopIn());
        card.Children.Add(CloseButton);
    }

    public PopupFrame(Sheet sheet, PushButton? accept = null, Label? text = null) : this(sheet, sheet.Title, text, null, sheet.CloseButton, accept) =>
        Components.Add(new PopupSlideInOnOpen { PopupDisplay = Display, PanelRect = sheet, AnimationDuration = SlideTime, OverrideStartingX = SlideFrom });

    /// <summary>A panel of its own make, with the closing button at its corner.</summary>
    public PopupFrame(Panel panel, Label title, PushButton? accept = null) : this(panel, title, null, null, CornerButton(), accept)
    {
        panel.Components.Add(new PopIn());
        panel.Children.Add(CloseButton);
    }

    private PopupFrame(Panel panel, Label title, Label? text, DialogCard? card, RoundButton close, PushButton? accept) : base("Pop-up")
    {
        Margin = 0;
        CloseButton = close;
        var glass = new Glass { Active = false };
        Blur = new UIPanelBlurView { Image = glass.Backdrop };
        Display = new PopupDisplay
        {
            TitleTextDisplay = title, DescriptionTextDisplay = text, ButtonTextDisplay = accept?.Label, MainImage = card?.Picture,
            DetailsContainer = card?.Details, ImageContainerPrefab = static key => new PictureWell(key), AcceptButton = accept, CloseButton = close, BlurView = Blur,
        };
        close.Clicked.Add(Display.CloseClicked);
        accept?.Clicked.Add(Display.AcceptClicked);
        glass.Components.Add(Blur);
        glass.Components.Add(new Button { Clicked = { () => TapBeside(close) } });

        var group = new Group();
        Components.Add(group);
        Components.Add(Display);
        Components.Add(new PopupFadeOutOnClose { PopupDisplay = Display, CanvasGroup = group });
        Children.Add([glass, panel]);
    }

    /// <summary>Its standard parts, and the ways out of it.</summary>
    public PopupDisplay Display { get; }

    public RoundButton CloseButton { get; }

    /// <summary>Shows the glass.</summary>
    public UIPanelBlurView Blur { get; }

    private static RoundButton CornerButton() =>
        new("icons/close", "Close") { IgnoresLayout = true, At = Side.TopRight, Pivot = Side.Center, Offset = new(-28, -28), Radius = 44, Sound = "" };

    /// <summary>On its own glass, the pop-up covers the backdrop, and takes over what a tap there does.</summary>
    private static void TapBeside(RoundButton close)
    {
        if (close.Active)
            EventManager.TriggerEvent(new PopupCloseAllPopupsEvent());
    }
}
