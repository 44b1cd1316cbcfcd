namespace Nimbara.UI.Look;

/// <summary>
/// Somebody of the office, or a thing, and what there is to say about it. What is added stands below the text:
/// <c>new DialogCard("characters/sal_default", "One more parcel", "Sign here.") { Children = { button } }</c>.
/// </summary>
public sealed class DialogCard : Panel
{
    public DialogCard(string picture, string title, string text) : base("Card")
    {
        Size = new Vector2(920, 0);
        Title = new Label(title) { Style = TextStyles.PopUp, Color = Palette.Text, Align = Side.Center, Fit = LabelFit.Height };
        Text = new Label(text) { Style = TextStyles.Body, Color = Palette.Text2, Align = Side.Top, Fit = LabelFit.Height };
        var portrait = new CardPortrait(picture);
        Picture = portrait.Picture;
        Components.Add(new Column { Padding = new(64, 176, 64, 56), Spacing = 40, Stretch = true, FitHeight = true });
        Children.Add(
        [
            portrait,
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
}
