namespace Nimbara.Engine;

/// <summary>Random numbers from -1 to 1 that are the same every time a sound is made.</summary>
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
