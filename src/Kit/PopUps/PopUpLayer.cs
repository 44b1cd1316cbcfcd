namespace Nimbara.UI.PopUps;

/// <summary>Where the pop-ups of the main scene live.</summary>
public sealed class PopUpLayer : Element
{
    public PopUpLayer(IReadOnlyList<PopupTemplate> templates, bool animatesExits = true) : base("Pop-ups")
    {
        var still = new Backdrop { Blur = 40, RunsOn = true };
        var blur = new UIPanelBlurView { Image = still };
        var ink = new Shape { Fill = Palette.Ink.At(0.46f), RunsOn = true };
        var modal = new PopupModal { Image = ink, Button = new Button { Care = Care.Pause }, CanvasGroup = new Group() };
        var container = new Element("Open") { Margin = 0 };
        var controller = new PopUpController
        {
            PopupTemplates = templates, PopupContainer = container, Modal = modal, BlurEffect = blur, AnimatesExits = animatesExits,
        };
        modal.Button.Clicked.Add(controller.EdgeDetectorButtonBehaviour);
        Tags.Add(InputManager.UICanvasTag);
        Components.Add(new Canvas { Order = Layers.PopUps });
        Components.Add(controller);
        Children.Add(
        [
            new Element("Blur") { Margin = 0, Active = false, Components = { still, blur } },
            new Element("Backdrop") { Margin = 0, Active = false, Components = { ink, modal.Button, modal.CanvasGroup, modal } },
            container,
        ]);
    }
}
