namespace Nimbara.Util;

/// <summary>Frames and memory in the free strip above the game's own cells.</summary>
public sealed class PerformanceStrip : Element
{
    private static readonly TextStyle style = new(Weight.SemiBold, 26, 34, Tabular: true);

    public PerformanceStrip() : base("Performance")
    {
        var (average, least, most, memory) = (Text(), Text(), Text(), Text());
        var used = new ProgressBar { Track = Color.White.At(0.2f) };
        (Active, Along, Size) = (false, Side.Top, new Vector2(0, 48));
        Components.Add(new Shape { Fill = Palette.Ink });
        Components.Add(new Row { Padding = new(32, 0), Spacing = 28, Align = Side.Left });
        Components.Add(new PerformanceUIController { AvgFpsText = average, MinFpsText = least, MaxFpsText = most, MemText = memory, MemoryUsageBar = used });
        Children.Add(
        [
            Place(average), Place(least), Place(most), new Element { Grow = 1 }, Place(memory),
            new Element("Memory") { Size = new(150, 16), Components = { used } },
        ]);
    }

    private static Label Text() => new() { Style = style, Color = Color.White, Fit = LabelFit.Both };

    private static Element Place(Label text) => new("Text") { Components = { text } };
}
