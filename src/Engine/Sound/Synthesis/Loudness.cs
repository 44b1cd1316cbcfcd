namespace Nimbara.Engine;

/// <summary>Measures perceived loudness: ears are more sensitive to high frequencies, and to sounds that last for a moment.</summary>
internal sealed class Loudness
{
    /// <summary>In seconds. Shorter sounds seem softer.</summary>
    private const double Moment = 0.125;

    private LowPass rumble;
    private LowPass body;

    private Loudness()
    {
        rumble.SetFrequency(40);
        body.SetFrequency(1_700);
    }

    /// <returns>The loudest moment in decibels; 0 is the maximum.</returns>
    public static float Of(float[] left, float[] right)
    {
        var (leftEar, rightEar) = (new Loudness(), new Loudness());
        var (heard, loudest) = (0.0, 1e-12);
        for (var i = 0; i < left.Length; i++)
        {
            heard += (leftEar.Power(left[i]) + rightEar.Power(right[i]) - heard) / (Moment * Sample.Rate);
            loudest = Math.Max(loudest, heard);
        }

        return (float)(10 * Math.Log10(loudest));
    }

    private float Power(float value)
    {
        value -= rumble.Next(value);
        value += 0.6f * (value - body.Next(value));
        return value * value;
    }
}
