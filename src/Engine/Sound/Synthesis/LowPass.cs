namespace Nimbara.Engine;

/// <summary>Reduces everything above a frequency, by 12 decibels per octave.</summary>
internal struct LowPass
{
    private const float Damping = 1.4142f;

    private float gain;
    private float first;
    private float second;

    public void SetFrequency(double hertz) =>
        gain = (float)Math.Tan(Math.PI * Math.Clamp(hertz, 10, Sample.Rate * 0.45) / Sample.Rate);

    public float Next(float value)
    {
        var high = (value - (Damping + gain) * first - second) / (1 + gain * (gain + Damping));
        var band = gain * high + first;
        var low = gain * band + second;
        first = gain * high + band;
        second = gain * band + low;
        return low;
    }
}
