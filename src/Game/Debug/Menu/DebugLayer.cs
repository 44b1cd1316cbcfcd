namespace Nimbara;

/// <summary>The developers' menu and log, above the game. Switched off until a developer opens it.</summary>
public sealed class DebugLayer : Element
{
    /// <summary>Stays when developers hide everything else.</summary>
    public const string LayerName = "Debug layer";

    public DebugLayer(ICrashReports crashReports) : base(LayerName)
    {
        var (drawer, log) = (new Drawer(), new DebugLogPanel());
        var menu = new DebugMenu
        {
            DebugMenuContainer = drawer.Inside, ContentContainer = drawer.Body, DebugLogView = log.View,
            DebugMergeGrids = DebugMergeGrids.Current, TetherItemList = new(TetherItemList.Load), CrashReports = crashReports, CreatureSceneContext = SceneContexts.CreatureViewer,
        };
        drawer.Handle.Clicked.Add(menu.ToggleDebugMenuVisibility);
        Active = false;
        Tags.Add(InputManager.UICanvasTag);
        Components.Add(new Canvas { Order = Layers.Debug });
        Components.Add(menu);
        Children.Add([log, drawer]);
    }

    /// <summary>The place to press to open it: a strip at the top of the screen, above all buttons.</summary>
    public static Element Opener()
    {
        var condition = new IsSuperUserToggleCondition();
        return new Element("Debug opener")
        {
            Components = { new Canvas { Order = Layers.Debug } },
            Children =
            {
                new Element("Area") { Along = Side.Top, Size = new(0, 56), Components = { condition, new DebugLongPressPassthroughButton { ToggleConditions = { condition } } } },
            },
        };
    }
}
