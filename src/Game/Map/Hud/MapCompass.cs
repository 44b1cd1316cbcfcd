namespace Nimbara.Maps;

/// <summary>Points north, for developers who look at how the phone turns.</summary>
public sealed class MapCompass : Element
{
    public MapCompass() : base("Compass")
    {
        var compass = new FilteredCompassProvider();
        Size = new Vector2(132);
        Active = false;
        Components.Add(new Shape { Form = ShapeForm.Ellipse, Fill = Palette.Ink, Border = new(6, Color.White) });
        Components.Add(compass);
        Children.Add(new Element("Needle")
        {
            Margin = 12, Components = { new CompassUI(compass) },
            Children =
            {
                new Element("North") { At = Side.Top, Size = new(14, 52), Components = { new Shape { Corner = 7, Fill = Palette.Coral } } },
                new Element("South") { At = Side.Bottom, Size = new(14, 52), Components = { new Shape { Corner = 7, Fill = Color.White.At(0.5f) } } },
            },
        });
    }
}
