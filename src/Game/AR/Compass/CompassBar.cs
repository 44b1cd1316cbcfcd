namespace Nimbara.UI;

/// <summary>The compass at the top of a view into the sky.</summary>
public sealed class CompassBar : Element
{
    public CompassBar() : base("Compass")
    {
        At = Side.Top;
        Size = new Vector2(552, 88);
        Components.Add(new Shape { Corner = 44, Fill = Palette.Ink.At(0.86f) });
        Children.Add(
        [
            new Element("Window") { Margin = new(28, 0), Components = { new Mask() }, Children = { new Element("Strip") { Margin = 0, Components = { Strip } } } },
            new Element("Mark") { At = Side.Top, Size = new(10, 30), Components = { new Shape { Corner = 5, Fill = Palette.Yellow } } },
        ]);
    }

    public CompassCreatureUnlock Strip { get; } = new();
}
