namespace Nimbara.Engine;

/// <summary>An allpass filter: spreads every click in time without changing the tone.</summary>
internal sealed class Diffuser(int length, float density)
{
    private readonly float[] past = new float[length];
    private int at;

    public float Next(float value)
    {
        var delayed = past[at];
        var kept = value + density * delayed;
        past[at] = kept;
        at = at + 1 == past.Length ? 0 : at + 1;
        return delayed - density * kept;
    }
}
