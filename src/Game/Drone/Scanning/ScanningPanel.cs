namespace Nimbara.CreatureResearch;

/// <summary>The interface over the drone's picture while it scans.</summary>
public sealed class ScanningPanel : Element
{
    private static readonly TextStyle countdown = new(Weight.Bold, 190, 200);

    /// <param name="blackOverlay">Covers the whole screen at the end.</param>
    public ScanningPanel(Graphic blackOverlay) : base("Scanning")
    {
        var reticle = new Reticle();
        var count = new Label { Style = countdown, Color = Color.White, Align = Side.Center };
        var battery = new ResearchBatteryView();
        var exit = new RoundButton("icons/close", "Leave") { At = Side.TopRight, Offset = new(-40, -172), Radius = 44 };
        var canvasGroup = new Group();
        var reticlePanel = new Element("Reticle")
        {
            Size = new(440), Components = { reticle, new Group() }, Children = { new Element("Count") { Margin = 0, Components = { count } } },
        };
        var done = new Element("Done")
        {
            At = Side.Top, Pivot = Side.Center, Size = new(210), Offset = new(0, -330), Active = false,
            Components = { new Shape { Form = ShapeForm.Hexagon, Corner = 16, Fill = Palette.Yellow, Shadow = new(new(0, -10), 14, Palette.Shade.At(0.4f)) } },
            Children = { new Element { Margin = 52, Components = { new Picture("icons/check") { Color = Palette.Text } } } },
        };
        Margin = 0;
        Active = false;
        View = new CreatureScanningView
        {
            DroneBatteryView = battery, ExitScanningButton = exit, ReticlePanel = reticlePanel, Reticle = reticle, ReticleText = count,
            ActivityCompleteIndicator = done, BlackOverlay = blackOverlay, ScanningCanvasGroup = canvasGroup,
        };
        Components.Add(canvasGroup);
        Components.Add(View);
        Children.Add([reticlePanel, battery, exit, done]);
    }

    public CreatureScanningView View { get; }
}
