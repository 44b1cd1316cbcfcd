namespace Nimbara.Engine;

/// <summary>The time behind <see cref="Clock"/>, advanced by the frame loop.</summary>
internal sealed class Time
{
    /// <summary>In seconds. After a longer gap, such as sleep, the game continues as if only this much time had passed.</summary>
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
