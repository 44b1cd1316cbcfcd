namespace Nimbara.UI.PopUps;

/// <summary>
/// The root of a pop-up: a panel, and the glass that can cover the pop-ups below it. A derived class builds the parts, including
/// the button that accepts, and passes them to one of the Show methods:
/// <code>
/// public sealed class ParcelTemplate : PopupFrame
/// {
///     public ParcelTemplate()
///     {
///         var accept = new PushButton("Sign here");
///         Show(new DialogCard("characters/sal_default", "One more parcel", "Heavy, too.") { Children = { accept } }, accept);
///     }
/// }
/// </code>
/// </summary>
public class PopupFrame : Element
{
    private const float SlideTime = 0.4f;
    private const float SlideFrom = 640;

    public PopupFrame(DialogCard card, PushButton? accept = null) : this() => Show(card, accept);

    public PopupFrame(Sheet sheet, PushButton? accept = null, Label? text = null) : this() => Show(sheet, accept, text);

    /// <summary>For derived pop-ups, which build their parts and then call one of the Show methods.</summary>
    protected PopupFrame() : base("Pop-up") => Margin = 0;

    /// <summary>Its standard parts, and the ways out of it.</summary>
    public PopupDisplay Display { get; private set; } = null!;

    public RoundButton CloseButton { get; private set; } = null!;

    /// <summary>The glass behind the panel.</summary>
    public UIPanelBlurView Blur { get; private set; } = null!;

    protected void Show(DialogCard card, PushButton? accept = null)
    {
        ShowPanel(card, card.Title, card.Text, card, CornerButton(), accept);
        card.Components.Add(new PopIn());
        card.Children.Add(CloseButton);
    }

    protected void Show(Sheet sheet, PushButton? accept = null, Label? text = null)
    {
        ShowPanel(sheet, sheet.Title, text, null, sheet.CloseButton, accept);
        Components.Add(new PopupSlideInOnOpen { PopupDisplay = Display, PanelRect = sheet, AnimationDuration = SlideTime, OverrideStartingX = SlideFrom });
    }

    /// <summary>Shows a panel that the template has built, with the close button at its corner.</summary>
    protected void Show(Panel panel, Label title, PushButton? accept = null, Label? text = null)
    {
        ShowPanel(panel, title, text, null, CornerButton(), accept);
        panel.Components.Add(new PopIn());
        panel.Children.Add(CloseButton);
    }

    /// <summary>Shows a panel that has placed the close button itself, or has none.</summary>
    protected void Show(Panel panel, Label title, RoundButton close, PushButton? accept = null)
    {
        ShowPanel(panel, title, null, null, close, accept);
        panel.Components.Add(new PopIn());
    }

    private void ShowPanel(Panel panel, Label title, Label? text, DialogCard? card, RoundButton close, PushButton? accept)
    {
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
        glass.Components.Add(new Button { Care = Care.Pause, Clicked = { TapBeside } });

        var group = new Group();
        Components.Add(group);
        Components.Add(Display);
        Components.Add(new PopupFadeOutOnClose { PopupDisplay = Display, CanvasGroup = group });
        Children.Add([glass, panel]);
    }

    private static RoundButton CornerButton() =>
        new("icons/close", "Close") { IgnoresLayout = true, At = Side.TopRight, Pivot = Side.Center, Offset = new(-28, -28), Radius = 44, Sound = "" };

    /// <summary>The pop-up's own glass covers the backdrop, so it has to react to taps beside the panel itself.</summary>
    private void TapBeside()
    {
        if (CloseButton.Active && !Display.HoldsWriting)
            EventManager.TriggerEvent(new PopupCloseAllPopupsEvent());
    }
}
