namespace Nimbara.UI.Look;

/// <summary>The name of the game in the upper part of a screen.</summary>
public sealed class GameTitle : Element
{
    public GameTitle() : base("Title")
    {
        (At, Size, Offset) = (Side.Top, new(1000, 160), new(0, -250));
        Components.Add(new Label("Nimbara") { Style = TextStyles.Title, Align = Side.Center, Color = Color.White });
    }
}
