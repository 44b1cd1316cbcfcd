namespace Nimbara.Story;

/// <summary>What somebody of the office writes: at the left, in their colour, with their face beside it.</summary>
public sealed class ReceivedMessage : Element
{
    /// <summary>Where messages begin, to the right of the faces.</summary>
    public const float Left = 130;

    private const float PortraitSize = 100;

    public ReceivedMessage() : base("Received message")
    {
        var bubble = new ChatBubble();
        var name = new Label { Style = TextStyles.Label with { Size = 28, Line = 36 }, Fit = LabelFit.Both };
        var body = new MessageBody(bubble, name, Palette.Text);
        var face = new Picture();
        var ring = new Shape { Form = ShapeForm.Ellipse };
        var portrait = new Element("Portrait")
        {
            IgnoresLayout = true, At = Side.BottomLeft, Pivot = Side.Center, Size = new(PortraitSize), Offset = new(64, MessageBody.Distance + 40),
            Components = { new Shape { Form = ShapeForm.Ellipse }, new Group() },
            Children =
            {
                new Element("Ground")
                {
                    Margin = 4, Components = { ring, new Mask() },
                    Children = { new Element("Face") { Margin = new(4, 10, 4, -2), Components = { face } } },
                },
            },
        };
        var speaker = new Speaker { SpeakerImage = face, SpeakerGlitchMaterial = BadReception.Effect, ShowSpeakerOnAwake = true };
        portrait.Components.Add(speaker);
        var column = new Column { Padding = new(Left, 0, 40, MessageBody.Distance), FitHeight = true };
        Components.Add(column);
        Components.Add(new ColourUI { Graphics = { bubble, ring } });
        Components.Add(body.Capsule(column, name, speaker, portrait));
        Children.Add([body, portrait]);
    }
}
