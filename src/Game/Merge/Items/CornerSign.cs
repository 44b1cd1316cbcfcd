namespace Drennic.Merge;

/// <summary>A small sign at the corner of an item, so that its state is not only shown by colour.</summary>
public sealed class CornerSign : Element
{
    private readonly Picture picture = new();
    private readonly Shape ground = new() { Form = ShapeForm.Ellipse, Border = new(4, Color.White) };
    private readonly Element icon;
    private Kind? shown;

    public CornerSign(string name) : base(name)
    {
        Active = false;
        Size = new Vector2(44);
        icon = new Element("Icon") { Components = { picture } };
        Components.Add(ground);
        Children.Add(icon);
    }

    /// <summary>Gives items for energy.</summary>
    public static Kind Energy { get; } = new("items/energy", 48, null, Color.White);

    public static Kind Locked { get; } = new("icons/lock", 26, Palette.Ink2, Color.White);

    public static Kind Unlocking { get; } = new("icons/clock", 26, Palette.Ink2, Color.White);

    /// <summary>A task asks for it, but still lacks another item.</summary>
    public static Kind Wanted { get; } = new("board/wanted", 18, Color.White, Palette.Ok, Disc: 30);

    public static Kind Complete { get; } = new("icons/check", 24, Palette.Ok, Color.White);

    public void Show(Kind? kind)
    {
        Active = kind is not null;
        if (kind is null || kind == shown)
            return;
        shown = kind;
        picture.Key = kind.Picture;
        picture.Color = kind.Ink;
        icon.Size = new Vector2(kind.Size);
        Size = new Vector2(kind.Disc);
        ground.Enabled = kind.Ground is not null;
        ground.Fill = kind.Ground ?? Color.Clear;
    }

    public sealed record Kind(string Picture, float Size, Color? Ground, Color Ink, float Disc = 44);
}
