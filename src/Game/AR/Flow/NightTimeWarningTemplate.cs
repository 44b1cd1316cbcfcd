namespace Nimbara.AR;

public sealed class NightTimeWarningTemplate : PopupFrame
{
    public NightTimeWarningTemplate()
    {
        var back = new PushButton("Back to the map") { Icon = "icons/map" };
        Show(new DialogCard("characters/wolf_default", "Too dark to see", "The camera finds no sky at night. The giants are still there; the map knows where.") { Children = { back } }, back);
    }
}
