namespace Nimbara.Maps.POI;

public sealed class TetherItemInfoTemplate : PopupFrame
{
    public TetherItemInfoTemplate()
    {
        var panel = new Panel("Tether item") { Size = new(952, 0), Components = { new Column { Padding = new(32, 48, 32, 44), Spacing = 36, Stretch = true, FitHeight = true } } };
        Components.Add(new TetherItemInfoPopup(panel));
        Show(panel, new Label());
    }
}
