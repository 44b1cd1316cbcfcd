namespace Nimbara.UI.PopUps;

public static class PlayerNameTemplate
{
    public static Element Build()
    {
        var box = new TextBox("Agent Name");
        var message = new Label { Style = TextStyles.Label, Align = Side.Center };
        var accept = new PushButton("That is me");
        var frame = new PopupFrame(new DialogCard("characters/player_happy", "What shall we call you?", "It goes on your coat hook, and on the board in the hall.")
        {
            Children = { box, new Element("Message") { Size = new(0, 40), Components = { message } }, accept },
        });
        frame.Components.Add(new PlayerNamePopupView
        {
            InputField = box.Field, PlaceholderText = box.Field.Placeholder!, NameInputMessage = message, AcceptButton = accept.Button,
        });
        return frame;
    }
}
