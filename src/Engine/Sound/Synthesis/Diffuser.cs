namespace Nimbara.Engine;

/// <summary>Turns every click into a small cloud of clicks, and leaves the tone as it is.</summary>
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
