using System.Numerics;

namespace Nimbara.Engine;

/// <summary>
/// For developers: F2 shows what frames cost from then on, and logs each one that a player would notice. Pressed again, it
/// logs a summary. Always as warnings, because the log may drop anything lower.
/// </summary>
internal sealed class FrameProbe(FrameMeter meter) : Component
{
    private const double Interval = 1;

    private Element? screen;
    private Label? text;
    private double next;

    protected override void OnUpdate()
    {
        if (Keys.WentDown(Key.F2))
            Toggle();
        if (text is null)
            return;
        if (meter.Last > FrameMeter.Hitch)
            Log.Warning($"A frame took {meter.Last:0} ms{(meter.LastCollected ? ", with a collection" : "")}.");
        if (Clock.RealTime < next)
            return;
        next = Clock.RealTime + Interval;
        text.Text = meter.ToString();
    }

    private void Toggle()
    {
        if (screen is not null)
        {
            Log.Warning(meter.ToString());
            screen.Destroy();
            (screen, text) = (null, null);
            return;
        }

        meter.Reset();
        text = new Label { Style = new TextStyle(Weight.Medium, 26, 34), Color = Color.White, Fit = LabelFit.Both };
        screen = Owner.AddChild(new Element("Frames")
        {
            Components = { new Canvas { Order = int.MaxValue } },
            Children =
            {
                new Element
                {
                    At = Side.TopLeft, Offset = new Vector2(8, -8), Components = { new Shape { Corner = 12, Fill = Color.Black.At(0.7f) }, new Row { Padding = new(14, 6), FitWidth = true, FitHeight = true } },
                    Children = { new Element { Components = { text } } },
                },
            },
        });
    }
}
