namespace Nimbara.Story;

/// <summary>Says which chat the player reads.</summary>
public sealed class ChatHeader : Element
{
    public const float DefaultHeight = 140;

    private readonly HexagonSign sign = new("icons/chat", 96) { At = Side.Left, Offset = new(34, 0) };

    public ChatHeader() : base("Header")
    {
        Along = Side.Top;
        Size = new Vector2(0, DefaultHeight);
        Components.Add(new Shape());
        Children.Add([Bar, new Element("Line") { Along = Side.Bottom, Size = new(0, 3), Components = { new Shape { Fill = Palette.Hairline } } }]);
        Bar.Components.Add(Group);
        Bar.Children.Add([sign, new Element("Title") { Margin = new(150, 0, 40, 0), Components = { Title } }]);
    }

    /// <summary>What changes with the chat.</summary>
    public Element Bar { get; } = new("Chat") { Margin = 0 };

    public Group Group { get; } = new();

    public Picture Icon => sign.Icon;

    public Label Title { get; } = new() { Style = TextStyles.Panel, Color = Palette.Text };
}
