namespace Nimbara.Creatures;

/// <summary>Points from the edge of the screen to the selected creature beyond it.</summary>
public sealed class EdgePointer : Element
{
    private readonly EdgeArrow arrow = new();

    public EdgePointer() : base("Pointer")
    {
        Size = new Vector2(132);
        Components.Add(arrow);
        Children.Add(new Element("Sign") { Size = new(72), Components = { new Picture("icons/drone") { Color = Palette.Text } } });
    }

    /// <summary>In degrees, counter-clockwise from the right.</summary>
    public float Direction { set => arrow.Direction = value; }

    private sealed class EdgeArrow : Graphic
    {
        public float Direction { get; set { field = value; Redraw(); } }

        protected override void Paint(Painter painter)
        {
            var center = painter.Size / 2;
            var (sin, cos) = MathF.SinCos(Direction * MathF.PI / 180);
            var (ahead, aside) = (new Vector2(cos, sin), new Vector2(-sin, cos));
            var tip = Outline.Lines([center + ahead * 40 + aside * 38, center + ahead * 96, center + ahead * 40 - aside * 38], closed: true, corner: 10);
            var body = Outline.Union([Outline.Circle(center, 58), tip]);
            painter.Glow(body, 14, Palette.Shade.At(0.4f), new Vector2(0, -10));
            painter.Fill(body, Palette.Foam);
            painter.Fill(Outline.Circle(center, 48), Palette.Yellow);
        }
    }
}
