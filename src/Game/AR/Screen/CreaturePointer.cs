namespace Nimbara.AR;

/// <summary>
/// Points to the nearest giant beyond the edge of the picture, with arrows that light up one after another.
/// </summary>
public sealed class CreaturePointer : Element
{
    private readonly Arrows arrows = new();

    public CreaturePointer() : base("Pointer")
    {
        Size = new Vector2(420);
        Components.Add(arrows);
        Children.Add(
        [
            new Element("Disc")
            {
                Size = new(144),
                Components = { new Shape { Form = ShapeForm.Ellipse, Fill = Palette.Foam, Shadow = new(new(0, -10), 14, Palette.Shade.At(0.4f)) } },
            },
            new Element("Gauge") { Size = new(132), Components = { Gauge } },
            new Element("Sign") { Size = new(68), Components = { new Picture("icons/fluke") { Color = Palette.Text } } },
        ]);
    }

    /// <summary>Shows the same value as the ring round a giant.</summary>
    public ProgressRing Gauge { get; } = new() { Width = 12, Fill = Palette.YellowLip };

    /// <summary>In degrees, counter-clockwise from the right.</summary>
    public float Direction { set => arrows.Angle = value; }

    private sealed class Arrows : Graphic
    {
        private const float Pace = 2.2f;

        private int lit;

        public float Angle { get; set { field = value; Redraw(); } }

        protected override void OnUpdate()
        {
            var now = (int)(Clock.Time * Pace * 3) % 4;
            if (now != lit)
                Redraw();
            lit = now;
        }

        protected override void Paint(Painter painter)
        {
            using (painter.Move(painter.Size / 2, Angle))
            {
                for (var i = 0; i < 3; i++)
                {
                    var tip = 112 + i * 38;
                    var arrow = Outline.Lines([new(tip - 26, 40), new(tip, 0), new(tip - 26, -40)]);
                    painter.Stroke(arrow, 26, Palette.Ink.At(0.4f));
                    painter.Stroke(arrow, 14, Color.White.At(i == lit ? 1 : 0.45f));
                }
            }
        }
    }
}
