namespace Nimbara.Engine;

/// <summary>The reverb of a room: delay lines that feed each other and lose their high frequencies.</summary>
internal sealed class Room
{
    private const float Damping = 0.35f;

    /// <summary>In samples, without common factors, so that no pitch is emphasised.</summary>
    private static readonly int[] lengths = [1_307, 1_499, 1_733, 1_973, 2_203, 2_467, 2_729, 3_023, 3_301, 3_607, 3_929, 4_283];

    private readonly float[][] paths = [.. lengths.Select(length => new float[length])];
    private readonly int[] at = new int[lengths.Length];
    private readonly float[] gains;
    private readonly float[] arriving = new float[lengths.Length];
    private readonly Diffuser[] corners = [new(142, 0.7f), new(379, 0.7f), new(107, 0.6f), new(277, 0.6f)];
    private LowPass rumble;

    public Room(float seconds)
    {
        gains = [.. lengths.Select(length => (float)Envelope.Fade(length / (double)Sample.Rate, seconds))];
        rumble.SetFrequency(180);
    }

    /// <summary>Adds the reverb to both sides.</summary>
    public void Apply(float[] left, float[] right, float share)
    {
        for (var i = 0; i < left.Length; i++)
        {
            var middle = (left[i] + right[i]) * 0.5f;
            var side = (left[i] - right[i]) * 0.5f;
            middle -= rumble.Next(middle);
            foreach (var corner in corners)
                middle = corner.Next(middle);

            var (toLeft, toRight) = Travel(middle, side);
            left[i] += share * 0.4f * toLeft;
            right[i] += share * 0.4f * toRight;
        }
    }

    /// <summary>Advances all delay lines by one sample; every other one is heard on the left.</summary>
    private (float Left, float Right) Travel(float middle, float side)
    {
        var (left, right) = (0f, 0f);
        for (var p = 0; p < arriving.Length; p++)
        {
            arriving[p] += (paths[p][at[p]] * gains[p] - arriving[p]) * (1 - Damping);
            if (p % 2 == 0)
                left += arriving[p];
            else
                right += arriving[p];
        }

        // Every line feeds all others.
        var back = (left + right) * 2 / arriving.Length;
        for (var p = 0; p < arriving.Length; p++)
        {
            paths[p][at[p]] = arriving[p] - back + middle + (p % 2 == 0 ? side : -side);
            at[p] = at[p] + 1 == paths[p].Length ? 0 : at[p] + 1;
        }

        return (left, right);
    }
}
