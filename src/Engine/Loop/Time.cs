namespace Nimbara.Engine;

/// <summary>The clock's hands, moved by the frame loop. Read through <see cref="Clock"/>.</summary>
internal sealed class Time
{
    /// <summary>A longer frame than this is cut; the game tells long gaps apart from frames up to here.</summary>
    public const double LongestFrame = 0.33;

    public double Game { get; private set; }
    public double Real { get; private set; }
    public float Delta { get; private set; }
    public float RealDelta { get; private set; }
    public float Scale { get; set; } = 1;
    public long Frame { get; private set; }

    public void Advance(double elapsed)
    {
        Real += elapsed;
        RealDelta = (float)Math.Min(elapsed, LongestFrame);
        Delta = RealDelta * Scale;
        Game += Delta;
        Frame++;
    }
}
