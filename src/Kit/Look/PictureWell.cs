namespace Nimbara.UI.Look;

/// <summary>A picture in a well of its own, such as an item on a card.</summary>
public sealed class PictureWell : Element
{
    public PictureWell() : base("Picture")
    {
        Size = new Vector2(180, 180);
        Components.Add(Ground);
        Children.Add(new Element { Margin = 18, Components = { Picture } });
    }

    public PictureWell(string picture) : this() => Picture.Key = picture;

    public Shape Ground { get; } = new() { Corner = 22, Fill = Palette.Mist };

    public Picture Picture { get; } = new();
}
