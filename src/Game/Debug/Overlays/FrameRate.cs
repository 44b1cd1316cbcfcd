namespace Trelvane.Core.PerformanceUtils;

/// <summary>The frame rate in the lower left corner.</summary>
public sealed class FrameRate : Element
{
    public FrameRate() : base("Frames")
    {
        var reading = new Label { Style = new(Weight.SemiBold, 26, 34, Tabular: true), Color = Color.White, Align = Side.Center };
        (Active, At, Size) = (false, Side.BottomLeft, new Vector2(190, 48));
        Components.Add(new Shape { Fill = Palette.Ink });
        Components.Add(new FPSDisplay(reading));
        Children.Add(new Element("Reading") { Margin = 0, Components = { reading } });
    }
}
