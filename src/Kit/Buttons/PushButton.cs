using System.Globalization;

namespace Nimbara.UI.Look;

/// <summary>
/// A button that reads something: <c>new PushButton("Claim") { At = Side.Bottom, Clicked = { Claim } }</c>.
/// An icon may stand before the text, and what a click costs after it.
/// </summary>
public class PushButton : LippedButton
{
    private Picture? icon;
    private readonly Element text;

    public PushButton(string text, ButtonTone? tone = null) : base(text, tone ?? ButtonTone.Yellow)
    {
        Size = new Vector2(560, 120);
        Label = new Label(text) { Style = TextStyles.Button, Align = Side.Center, Fit = LabelFit.Shrink };
        Ink(Label);
        this.text = new Element("Text") { Margin = 0, Active = text.Length > 0, Components = { Label } };
        Face.Size = new Vector2(-56, 0);
        Face.Children.Add(this.text);
    }

    public Label Label { get; }

    /// <summary>A picture before the text, such as "icons/play".</summary>
    public string Icon
    {
        set
        {
            if (icon is not null)
            {
                icon.Key = value;
                return;
            }

            icon = new Picture(value);
            if (value.StartsWith("icons/", StringComparison.Ordinal))
                Ink(icon);
            Accompany(new Element("Icon") { Size = new(Label.Style.Size * 1.25f), Components = { icon } }).MoveToBack();
        }
    }

    /// <summary>What a click costs.</summary>
    public CurrencyAmount Price
    {
        set
        {
            var number = new Label(value.Value.ToString("#,0", CultureInfo.InvariantCulture))
            {
                Style = Label.Style with { Weight = Weight.Bold, Tabular = true }, Fit = LabelFit.Both,
            };
            Ink(number);
            Accompany(new Element("Currency") { Size = new(Label.Style.Size * 1.2f), Components = { new Picture(CurrencyLook.PictureOf(value.Type)) } });
            Accompany(new Element("Price") { Components = { number } });
        }
    }

    /// <summary>Puts a part beside the text. Text that stands alone shrinks to fit the button; beside something else it keeps its size.</summary>
    private Element Accompany(Element part)
    {
        if (Label.Fit != LabelFit.Both)
        {
            Label.Fit = LabelFit.Both;
            Face.Components.Add(new Row { Spacing = 12, Align = Side.Center });
        }

        return Face.AddChild(part);
    }
}
