namespace Nimbara.UI.Look;

/// <summary>An icon in the office's hexagon.</summary>
public sealed class HexagonSign : Element
{
    public HexagonSign(string icon, float size) : base("Sign")
    {
        Size = new Vector2(size);
        Icon = new Picture(icon) { Color = Palette.Text };
        Ground = new Shape { Form = ShapeForm.Hexagon, Corner = 0.08f * size, Fill = Palette.Yellow };
        Components.Add(Ground);
        Children.Add(new Element { Margin = 0.22f * size, Components = { Icon } });
    }

    public Shape Ground { get; }

    public Picture Icon { get; }
}
