namespace Nimbara.Shop;

public sealed class LTOTemplate : PopupFrame
{
    public LTOTemplate()
    {
        var sheet = new Sheet("icons/clock", "Not for long");
        var nothing = new Words("Nothing today. The good things come with the boat.", TextStyles.Body, Palette.Text2);
        sheet.Body.Children.Add(nothing);
        Components.Add(new LTOView { ContentTransform = sheet.Body, Nothing = nothing });
        Show(sheet);
    }
}
