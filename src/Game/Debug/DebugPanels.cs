namespace Nimbara.Debug;

/// <summary>
/// Panels that developers lay over the game to watch it and to try things out. All are hidden until the debug menu opens
/// them.
/// </summary>
public sealed class DebugPanels : Element
{
    public DebugPanels(MapWorld world) : base("Debug panels")
    {
        var effects = new EffectsPanel();
        Tags.Add(InputManager.UICanvasTag);
        Components.Add(new Canvas { Order = Layers.Debug - 10 });
        Components.Add(new EffectsKey(effects));
        Children.Add([new PerformanceStrip(), new FrameRate(), new CreatureStager(world.Map), new AROrientationPanel(), effects, new PostProcessPanel(), new ColourPanel()]);
    }
}
