namespace Nimbara.UI.PopUps;

/// <summary>Where the pop-ups of the main scene live.</summary>
public static class PopUpLayer
{
    public static Element Build(IReadOnlyList<PopupTemplate> templates)
    {
        var still = new Backdrop { Blur = 40 };
        var blur = new UIPanelBlurView { Image = still };
        var ink = new Shape { Fill = Palette.Ink.At(0.46f) };
        var modal = new PopupModal { Image = ink, Button = new Button(), CanvasGroup = new Group() };
        var container = new Element("Open") { Margin = 0 };
        var controller = new PopUpController
        {
            PopupTemplates = templates, PopupContainer = container, Modal = modal, BlurEffect = blur,
        };
        modal.Button.Clicked.Add(controller.EdgeDetectorButtonBehaviour);
        return new Element("Pop-ups")
        {
            Tags = { InputManager.UICanvasTag },
            Components = { new Canvas { Order = Layers.PopUps }, controller },
            Children =
            {
                new Element("Blur") { Margin = 0, Active = false, Components = { still, blur } },
                new Element("Backdrop") { Margin = 0, Active = false, Components = { ink, modal.Button, modal.CanvasGroup, modal } },
                container,
            },
        };
    }
}
