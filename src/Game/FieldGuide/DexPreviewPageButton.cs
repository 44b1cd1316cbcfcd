namespace Nimbara.UI.Dex;

/// <summary>A page of an entry in the list: full when it is written, a ring when it is not.</summary>
public sealed class DexPreviewPageButton : Element
{
    public DexPreviewPageButton(bool isLocked) : base("Page")
    {
        Size = new Vector2(26);
        var (fill, border) = isLocked ? (Color.White, new Border(4, Color.Hex("8AA6AD"))) : (Palette.Teal, default);
        Components.Add(new Shape { Form = ShapeForm.Hexagon, Corner = 4, Fill = fill, Border = border });
    }
}
