namespace Nimbara.UI.Look;

/// <summary>
/// A round window over the upper edge of a card. People stand at its lower edge, things in the middle, and the agency's signs
/// in its hexagon.
/// </summary>
public sealed class CardPortrait : Element
{
    /// <param name="picture">The key of who or what is in it.</param>
    /// <param name="ground">What is behind them; signs have a colour of their own.</param>
    public CardPortrait(string picture, Color? ground = null) : base("Portrait")
    {
        var isSign = picture.StartsWith("icons/", StringComparison.Ordinal);
        var isPerson = picture.StartsWith("characters/", StringComparison.Ordinal);
        Picture = new Picture(picture);
        if (isSign)
            Picture.Color = Palette.Text;
        (IgnoresLayout, AnchorMin, AnchorMax, Size, Offset) = (true, Side.Top, Side.Top, new Vector2(300), new Vector2(0, 10));
        Components.Add(isSign
            ? new Shape { Form = ShapeForm.Hexagon, Corner = 20, Fill = Palette.Yellow, Border = new(10, Palette.Foam) }
            : new Shape { Form = ShapeForm.Ellipse, Fill = ground ?? Palette.Mist, Border = new(10, Palette.Foam) });
        Components.Add(new Mask());
        Children.Add(new Element { Margin = isSign ? new Edges(84) : isPerson ? new Edges(20, 30, 20, -10) : new Edges(54), Components = { Picture } });
    }

    public Picture Picture { get; }
}
