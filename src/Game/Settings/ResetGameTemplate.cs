namespace Nimbara.UI.PopUps;

public sealed class ResetGameTemplate : PopupFrame
{
    public ResetGameTemplate()
    {
        var box = new TextBox("delete");
        var delete = new PushButton("Delete everything", ButtonTone.Red);
        var black = new Shape { Fill = Color.White, Color = Color.Clear, RunsOn = true };
        Show(new DialogCard("characters/magnus_worried", "Start from scratch?",
            "The board, your wallet and everybody you have met will be gone, and not even I can mend that. If you’re sure, type <b>delete</b>.")
        {
            Children = { box, delete },
        });
        Components.Add(new ResetGamePopup { DeleteInputField = box.Field, DeleteButton = delete.Button, BlackFade = black });
        Children.Add(new Element("Black") { Margin = 0, Components = { black } });
    }
}
