namespace Nimbara.UI.Look;

/// <summary>
/// Somebody of the office, or a thing, and what there is to say about it. What is added stands below the text:
/// <c>new DialogCard("characters/sal_default", "One more parcel", "Sign here.") { Children = { button } }</c>.
/// </summary>
public sealed class DialogCard : Panel
{
    private const float PortraitSize = 300;

    public DialogCard(string picture, string title, string text) : base("Card")
    {
        Size = new Vector2(920, 0);
        Title = new Label(title) { Style = TextStyles.PopUp, Color = Palette.Text, Align = Side.Center, Fit = LabelFit.Height };
        Text = new Label(text) { Style = TextStyles.Body, Color = Palette.Text2, Align = Side.Top, Fit = LabelFit.Height };
        Picture = new Picture(picture);
        Components.Add(new Column { Padding = new(64, 176, 64, 56), Spacing = 40, Stretch = true, FitHeight = true });
        Children.Add(
        [
            Portrait(picture),
            new Element("Title") { Components = { Title } },
            new Element("Text") { Components = { Text } },
            Details,
        ]);
    }

    public Label Title { get; }

    public Label Text { get; }

    public Picture Picture { get; }

    /// <summary>A row below the text, shown once something stands in it.</summary>
    public Element Details { get; } = new("Details") { Active = false, Components = { new Row { Spacing = 20, Padding = new(0, 0, 0, 16), FitHeight = true, Align = Side.Center } } };

    /// <summary>People stand at the lower edge of their picture, things in the middle, and the agency's signs in its hexagon.</summary>
    private Element Portrait(string picture)
    {
        var isSign = picture.StartsWith("icons/", StringComparison.Ordinal);
        var isPerson = picture.StartsWith("characters/", StringComparison.Ordinal);
        if (isSign)
            Picture.Color = Palette.Text;
        return new Element("Portrait")
        {
            IgnoresLayout = true, AnchorMin = Side.Top, AnchorMax = Side.Top, Size = new(PortraitSize), Offset = new(0, 10),
            Components =
            {
                isSign
                    ? new Shape { Form = ShapeForm.Hexagon, Corner = 20, Fill = Palette.Yellow, Border = new(10, Palette.Foam) }
                    : new Shape { Form = ShapeForm.Ellipse, Fill = Palette.Mist, Border = new(10, Palette.Foam) },
                new Mask(),
            },
            Children = { new Element { Margin = isSign ? new Edges(84) : isPerson ? new Edges(20, 30, 20, -10) : new Edges(54), Components = { Picture } } },
        };
    }
}
