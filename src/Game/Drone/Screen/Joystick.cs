namespace Nimbara.Drone;

/// <summary>Steers the drone. It comes to wherever the thumb goes down in the lower half of the picture.</summary>
public sealed class Joystick : Element
{
    public Joystick() : base("Joystick")
    {
        var ring = new Element("Ring")
        {
            Size = new(300), Offset = new(0, 174), Components = { new Shape { Form = ShapeForm.Ellipse, Fill = Palette.Ink.At(0.5f), Border = new(5, Color.White.At(0.7f)) } },
        };
        foreach (var angle in (ReadOnlySpan<float>)[0, 90, 180, 270])
        {
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            ring.Children.Add(new Element("Way")
            {
                Size = new(40), Offset = new Vector2(cos, sin) * 116, Angle = angle, Components = { new Picture("icons/next") { Color = Color.White.At(0.85f) } },
            });
        }

        var knob = new Element("Knob") { Size = new(136), Components = { new JoystickKnob() } };
        ring.Children.Add(knob);
        Components.Add(new Shape { Fill = Color.White.At(0), TakesTouches = true });
        Components.Add(new VirtualJoystickController { Base = ring, Knob = knob });
        Components.Add(new JoystickKeys(ring, knob));
        Children.Add(ring);
    }

    /// <summary>The same hexagon as on the game's sliders.</summary>
    private sealed class JoystickKnob : Graphic
    {
        private const float Lip = 9;

        protected override void Paint(Painter painter)
        {
            var (center, side) = (painter.Size / 2, painter.Size.X / 2);
            var lip = Outline.Hexagon(center - new Vector2(0, Lip / 2), side, 13);
            painter.Glow(lip, 14, Palette.Shade.At(0.4f), new Vector2(0, -8));
            painter.Fill(lip, ButtonTone.White.Lip);
            painter.Fill(Outline.Hexagon(center + new Vector2(0, Lip / 2), side, 13), Color.White);
        }
    }
}
