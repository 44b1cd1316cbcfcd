namespace Drennic.Debugging.UI;

/// <summary>
/// The game's log, newest line first. It ends above the drawer, so that a press and its effect are seen together.
/// </summary>
public sealed class DebugLogPanel : Element
{
    /// <summary>Nearly black, because pure red is not readable on anything lighter.</summary>
    private static readonly Color ground = Color.Hex("030D13");

    public DebugLogPanel() : base("Log")
    {
        var lines = new Element("Lines")
        {
            Along = Side.Top, Components = { new Column { Padding = new(32, 24), Spacing = 10, Stretch = true, FitHeight = true } },
        };
        var window = new Element("Window")
        {
            Along = Side.Top, Size = new(0, 756),
            Components = { new Shape { Fill = ground, TakesTouches = true }, new Mask(), new ScrollView { Content = lines } }, Children = { lines },
        };
        View = new DebugLogView { Content = lines, ScrollView = window };
        Margin = 0;
        Components.Add(View);
        Children.Add(window);
    }

    public DebugLogView View { get; }
}
