namespace Nimbara.Story;

/// <summary>Tells the player that somebody has written in another chat.</summary>
public sealed class ChatNotification : Element
{
    public ChatNotification() : base("Notification")
    {
        Size = new Vector2(112);
        Active = false;
        Components.Add(new Shape { Form = ShapeForm.Hexagon, Corner = 10, Fill = Palette.Yellow, Shadow = new(new(0, -8), 12, Palette.Shade.At(0.3f)) });
        Children.Add(new Element { Size = new(62, 62), Components = { Icon } });
    }

    public Picture Icon { get; } = new() { Color = Palette.Text };
}
