namespace Nimbara.UI.PopUps;

public sealed class PlayerNameTemplate : PopupFrame
{
    public PlayerNameTemplate()
    {
        var box = new TextBox("Agent Name");
        var message = new Label { Style = TextStyles.Label, Align = Side.Center };
        var accept = new PushButton("That’s me");
        Show(new DialogCard("characters/player_happy", "What shall we call you?", "It goes on your coat hook, and on the board in the hall.")
        {
            Children = { box, new Element("Message") { Size = new(0, 40), Components = { message } }, accept },
        });
        Components.Add(new PlayerNamePopupView
        {
            InputField = box.Field, PlaceholderText = box.Field.Placeholder!, NameInputMessage = message, AcceptButton = accept.Button,
        });
    }
}
