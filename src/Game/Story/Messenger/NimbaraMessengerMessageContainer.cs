namespace Nimbara.Story;

/// <summary>A thread of the chat: a column of messages that slides in and out as a whole.</summary>
public sealed class NimbaraMessengerMessageContainer : Element
{
    /// <summary>Below the last message there is room for somebody who is typing.</summary>
    private const float Below = 96;

    public NimbaraMessengerMessageContainer() : base("Thread")
    {
        Margin = 0;
        Children.Add(Messages);
    }

    public Element Messages { get; } = new("Messages")
    {
        Along = Side.Top, Components = { new Column { Padding = new(0, 38, 0, Below), Spacing = 10, Stretch = true, FitHeight = true } },
    };
}
