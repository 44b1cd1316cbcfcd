namespace Nimbara.UI.PopUps;

public static class ResetGameTemplate
{
    public static Element Build()
    {
        var box = new TextBox("delete");
        var delete = new PushButton("Delete everything", ButtonTone.Red);
        var black = new Shape { Fill = Color.White, Color = Color.Clear };
        return new PopupFrame(new DialogCard("characters/magnus_worried", "Begin all over?",
            "The board, your wallet and everybody you have met will be gone, and not even I can mend that. If you are sure, write <b>delete</b>.")
        {
            Children = { box, delete },
        })
        {
            Components = { new ResetGamePopup { DeleteInputField = box.Field, DeleteButton = delete.Button, BlackFade = black } },
            Children = { new Element("Black") { Margin = 0, Components = { black } } },
        };
    }
}
