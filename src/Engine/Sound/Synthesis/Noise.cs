namespace Nimbara.Engine;

/// <summary>Chance that is the same for every rendering, from -1 to 1.</summary>
internal struct Noise(uint seed)
{
    private uint state = seed * 2_654_435_761 | 1;

    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (int)state / 2_147_483_648f;
    }
}
