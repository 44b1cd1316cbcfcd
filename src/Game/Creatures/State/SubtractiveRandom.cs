namespace Nimbara.Creatures;

/// <summary>
/// Draws the same numbers from the same seed on every device and runtime, so that all players see the same sky.
/// </summary>
public sealed class SubtractiveRandom
{
    private const int Modulus = int.MaxValue;
    private const int SeedConstant = 161803398;

    /// <summary>The first entry is not used.</summary>
    private readonly int[] table = new int[56];

    private int next;
    private int nextp = 21;

    public SubtractiveRandom(int seed)
    {
        var latest = SeedConstant - (seed == int.MinValue ? int.MaxValue : Math.Abs(seed));
        table[55] = latest;
        var value = 1;
        for (var i = 1; i < 55; i++)
        {
            var place = 21 * i % 55;
            table[place] = value;
            value = latest - value;
            if (value < 0)
                value += Modulus;
            latest = table[place];
        }

        for (var round = 0; round < 4; round++)
        {
            for (var i = 1; i < 56; i++)
            {
                table[i] -= table[1 + (i + 30) % 55];
                if (table[i] < 0)
                    table[i] += Modulus;
            }
        }
    }

    /// <summary>From 0 up to, but not including, <paramref name="end"/>.</summary>
    public int Next(int end) => (int)(Sample() * end);

    /// <summary>From <paramref name="from"/> up to, but not including, <paramref name="end"/>.</summary>
    public int Next(int from, int end) => (int)(Sample() * (end - from)) + from;

    /// <summary>From 0 to 2,147,483,646.</summary>
    public int Step()
    {
        next = next % 55 + 1;
        nextp = nextp % 55 + 1;
        var result = table[next] - table[nextp];
        if (result == Modulus)
            result--;
        if (result < 0)
            result += Modulus;
        return table[next] = result;
    }

    private double Sample() => Step() * (1.0 / Modulus);
}
