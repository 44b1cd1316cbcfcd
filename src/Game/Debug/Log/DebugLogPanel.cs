namespace Drennic.Debugging.UI;

/// <summary>What the game says, newest first. It ends where the drawer begins, so that a press and what it does are seen together.</summary>
public sealed class DebugLogPanel : Element
{
    /// <summary>Nearly black: pure red can be read on nothing lighter.</summary>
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
