namespace Nimbara.UI.Look;

/// <summary>
/// Something that the player has to know before the game can go on: somebody of the office says it on a card.
/// What is added to <see cref="Card"/> stands below the text.
/// </summary>
public sealed class Notice : Element
{
    private readonly Shape dim = new() { Fill = Palette.Ink.At(0.46f), TakesTouches = true };

    /// <param name="name">The name of the object.</param>
    /// <param name="portrait">Who says it, a picture among the characters.</param>
    /// <param name="title">In a few words.</param>
    /// <param name="text">What has happened, and what helps.</param>
    public Notice(string name, string portrait, string title, string text) : base(name)
    {
        Margin = 0;
        Text = new Label(text) { Style = TextStyles.Body, Color = Palette.Text2, Align = Side.Top, Fit = LabelFit.Height };
        Card = new Panel("Card")
        {
            Size = new(920, 0),
            Components = { new Column { Padding = new(64, 176, 64, 56), Spacing = 32, Stretch = true, FitHeight = true } },
            Children =
            {
                new Element("Portrait")
                {
                    IgnoresLayout = true, AnchorMin = Side.Top, AnchorMax = Side.Top, Size = new(300, 300), Offset = new(0, 10),
                    Components = { new Shape { Form = ShapeForm.Ellipse, Fill = Palette.Mist, Border = new(10, Palette.Foam) }, new Mask() },
                    Children = { new Element { Margin = new(20, 30, 20, -10), Components = { new Picture($"characters/{portrait}") } } },
                },
                new Element("Title") { Components = { new Label(title) { Style = TextStyles.Panel, Color = Palette.Text, Align = Side.Center, Fit = LabelFit.Height } } },
                new Element("Text") { Components = { Text } },
            },
        };
        Card.Components.Add(new PopIn());
        Children.Add(new Element("Glass") { Margin = 0, Components = { Glass } });
        Children.Add(new Element("Dim") { Margin = 0, Components = { dim } });
        Children.Add(Card);
    }

    /// <summary>What lay there before, blurred.</summary>
    public Backdrop Glass { get; } = new() { Blur = 40 };

    /// <summary>How much of it is covered, from 0 to 1.</summary>
    public float Dim { set => dim.Fill = Palette.Ink.At(value); }

    public Label Text { get; }

    public Panel Card { get; }
}
