namespace Nimbara.UI.Look;

/// <summary>
/// A bar of places to go to. The one where the player is stands out on the agency's hexagon:
/// <c>new TabBar { Tabs = { new("icons/map", "Map") { Clicked = { ShowMap } }, new("icons/merge", "Merge") { Clicked = { ShowBoard } } } }</c>.
/// </summary>
public sealed class TabBar : Panel
{
    public TabBar() : base("Tabs")
    {
        Size = new Vector2(1016, 170);
        Surface.Corner = 56;
        Components.Add(new Row { Padding = new(20, 0), Stretch = true });
    }

    public ChildList Tabs => Children;

    /// <summary>The name of the tab where the player is.</summary>
    public string Chosen
    {
        set
        {
            foreach (var tab in Children.OfType<Tab>())
                tab.IsChosen = tab.Name == value;
        }
    }
}
