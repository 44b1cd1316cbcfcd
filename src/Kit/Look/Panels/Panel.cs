namespace Nimbara.UI.Look;

/// <summary>A light surface with soft corners that lies above what is behind it.</summary>
public class Panel : Element
{
    public Panel(string name = "") : base(name) => Components.Add(Surface);

    public Shape Surface { get; } = new()
    {
        Corner = 48,
        Fill = Palette.Foam,
        Shadow = new Shadow(new Vector2(0, -14), 16, Palette.Shade.At(0.28f)),
        TakesTouches = true,
    };
}
