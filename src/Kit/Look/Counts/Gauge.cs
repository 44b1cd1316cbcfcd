namespace Nimbara.UI.Look;

/// <summary>Shows how much there is of something.</summary>
public abstract class Gauge : Graphic
{
    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get;
        set
        {
            var isSeen = StepOf(value) != StepOf(field);
            field = value;
            if (isSeen)
                Redraw();
        }
    }

    /// <summary>How many steps are drawn from empty to full. A bar that fills for minutes would otherwise be drawn anew in every frame.</summary>
    public int Steps { get; init; } = 2000;

    private int StepOf(float value) => (int)MathF.Round(value * Steps);
}
