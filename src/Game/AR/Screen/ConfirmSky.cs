namespace Nimbara.AR;

/// <summary>Asks the player to confirm that they have tapped on the sky.</summary>
public sealed class ConfirmSky : Panel
{
    private readonly Shape colour = new()
    {
        Form = ShapeForm.Hexagon, Corner = 10, Border = new(5, Palette.Text2), Shadow = new(new(0, -6), 8, Palette.Shade.At(0.3f)),
    };

    public ConfirmSky() : base("Confirm")
    {
        (At, Size, Offset) = (Side.Bottom, new Vector2(952, 190), new Vector2(0, 436));
        Children.Add(
        [
            new Element("Colour") { At = Side.Left, Size = new(122), Offset = new(34, 0), Components = { colour } },
            new Element("Text")
            {
                Margin = new(184, 0, 330, 0),
                Components = { new Label("Is this the sky?") { Style = TextStyles.Panel with { Size = 42 }, Color = Palette.Text } },
            },
            Yes,
        ]);
    }

    public PushButton Yes { get; } = new("Yes") { At = Side.Right, Size = new(280, 122), Offset = new(-34, 0), Label = { Style = TextStyles.BigButton } };

    /// <summary>The colour that the player tapped on.</summary>
    public Color Colour { set => colour.Fill = value; }
}
