namespace Nimbara.UI.Dex;

/// <summary>A page that research has not revealed yet.</summary>
public sealed class LockedPage : Element
{
    public LockedPage() : base("Locked")
    {
        Margin = 0;
        Components.Add(new Shape { Corner = 20, Fill = Color.Hex("DCE6E6"), Shadow = new(new(0, -6), 10, Palette.Shade.At(0.26f)) });
        Children.Add(
        [
            new Element("Window") { Margin = 0, Components = { new Mask() }, Children = { new Isobars(0.9f) } },
            new Element("Text")
            {
                Size = new(600, 60), Offset = new(0, -190),
                Components = { new Label("Not discovered yet") { Style = TextStyles.Item, Color = Palette.TextOff, Align = Side.Center } },
            },
            new Element("Lock")
            {
                Size = new(220), Components = { new Shape { Form = ShapeForm.Hexagon, Corner = 18, Fill = Color.White } },
                Children = { new Element { Margin = 62, Components = { new Picture("icons/lock") { Color = Palette.TextOff } } } },
            },
        ]);
    }
}
