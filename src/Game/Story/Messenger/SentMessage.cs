namespace Nimbara.Story;

/// <summary>The player's own messages: at the right, and without a portrait.</summary>
public sealed class SentMessage : Element
{
    public SentMessage() : base("Sent message")
    {
        var bubble = new ChatBubble { PointsRight = true, Color = Palette.TealLip };
        var body = new MessageBody(bubble, null, Color.White);
        var column = new Column { Padding = new(ReceivedMessage.Left, 0, 40, MessageBody.Distance), FitHeight = true, Align = Side.TopRight };
        Components.Add(column);
        Components.Add(body.Capsule(column, null, null, null));
        Children.Add(body);
    }
}
