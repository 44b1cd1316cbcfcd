namespace Nimbara.UI.Dex;

/// <summary>Stands for a page of an entry in the list: filled if the page is unlocked, else an outline.</summary>
public sealed class DexPreviewPageButton : Element
{
    public DexPreviewPageButton(bool isLocked) : base("Page")
    {
        Size = new Vector2(26);
        var (fill, border) = isLocked ? (Color.White, new Border(4, Color.Hex("8AA6AD"))) : (Palette.Teal, default);
        Components.Add(new Shape { Form = ShapeForm.Hexagon, Corner = 4, Fill = fill, Border = border });
    }
}
