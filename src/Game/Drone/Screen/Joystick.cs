namespace Nimbara.Drone;

/// <summary>Steers the drone. It appears wherever the thumb goes down in the lower half of the picture.</summary>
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

        var knob = new Element("Knob") { Size = new(136), Components = { new KnobSurface() } };
        ring.Children.Add(knob);
        Components.Add(new Shape { Fill = Color.White.At(0), TakesTouches = true });
        Components.Add(new VirtualJoystickController { Base = ring, Knob = knob });
        Components.Add(new JoystickKeys(ring, knob));
        Children.Add(ring);
    }
}
