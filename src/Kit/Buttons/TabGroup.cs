namespace Nimbara.UI.Tabs;

/// <summary>Keeps one of its tabs chosen: the first one each time that it is shown.</summary>
public sealed class TabGroup(params TabButton[] tabButtons) : Component
{
    public void OnTabButtonSelected(TabButton selected)
    {
        foreach (var tab in tabButtons)
            tab.SetButtonImages(tab == selected);
    }

    protected override void OnCreated()
    {
        foreach (var tab in tabButtons)
            tab.TabGroup = this;
    }

    protected override void OnEnabled()
    {
        if (tabButtons is [var first, ..])
            first.Select();
    }
}
