namespace Nimbara.Story;

/// <summary>The bubble with what it holds: a name, a picture, a voice, words.</summary>
public sealed class MessageBody : Element
{
    /// <summary>Added to the usual distance between messages when the speaker changes.</summary>
    public const float Distance = 20;

    private const float MostWidth = 610;
    private static readonly Vector2 pictureSize = new(642, 482);

    private readonly ChatBubble bubble;
    private readonly Label text;
    private readonly Picture picture = new() { Fit = PictureFit.Cover };
    private readonly Element words;
    private readonly Element image;
    private readonly Element content;

    public MessageBody(ChatBubble bubble, Label? name, Color ink) : base("Speech")
    {
        this.bubble = bubble;
        text = new Label { Style = TextStyles.Body, Color = ink, Fit = LabelFit.Both, MaxWidth = MostWidth };
        words = new Element("Words") { Components = { text } };
        image = new Element("Image")
        {
            Size = pictureSize, Components = { new Shape { Corner = 26, Fill = Palette.Mist }, new Mask() },
            Children = { new Element("Picture") { Margin = 0, Components = { picture } } },
        };
        content = Inset("Content", new(16, 6), words);
        Pivot = bubble.PointsRight ? Side.BottomRight : Side.BottomLeft;
        Components.Add(bubble);
        Components.Add(new Column { Padding = 16, FitWidth = true, FitHeight = true });
        if (name is not null)
            Children.Add(Inset("Name", new(16, 0, 16, 6), new Element { Components = { name } }));
        Children.Add([image, content]);
    }

    public MessageCapsule Capsule(Column column, Label? name, Speaker? speaker, Element? portrait) => new()
    {
        VerticalLayoutGroup = column, SpeakerName = name, SpeakerImage = speaker, IconContainer = portrait, AlwaysHideSpeakerImage = speaker is null,
        TextMessage = text, ImageMessage = picture, MessageTail = bubble, InnerObject = content, MessageTextContainer = words,
        ImageContainer = image, ContentTransform = content, MessageContainer = this,
    };

    private static Element Inset(string name, Edges padding, Element child) =>
        new(name) { Components = { new Column { Padding = padding, Spacing = 8, FitWidth = true, FitHeight = true } }, Children = { child } };
}
