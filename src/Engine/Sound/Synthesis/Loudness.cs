namespace Nimbara.Engine;

/// <summary>How loud something is to an ear, which hears the high better than the low and takes a moment to hear at all.</summary>
internal sealed class Loudness
{
    /// <summary>How long an ear takes, in seconds; what is shorter seems softer.</summary>
    private const double Moment = 0.125;

    private LowPass rumble;
    private LowPass body;

    private Loudness()
    {
        rumble.SetFrequency(40);
        body.SetFrequency(1_700);
    }

    /// <returns>The loudest moment in decibels; 0 is as loud as it gets.</returns>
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
