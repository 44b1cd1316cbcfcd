namespace Nimbara.HelpDesk;

/// <summary>Lies over the game while the player talks to the help desk.</summary>
public sealed class HelpScreen : Element
{
    public HelpScreen(Sheet sheet) : base("Help desk")
    {
        sheet.CloseButton.Clicked.Add(Close);
        Tags.Add(InputManager.UICanvasTag);
        Components.Add(new Canvas { Order = Layers.Tutorial + 10 });
        Components.Add(new BackKey(Close));
        Children.Add([new Glass { Components = { new Button { Clicked = { Close } } } }, sheet]);
        sheet.Components.Add(new PopIn());
    }

    private void Close()
    {
        Sounds.Play("popup-close");
        this.Destroy();
    }
}
