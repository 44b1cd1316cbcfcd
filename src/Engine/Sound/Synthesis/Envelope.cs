namespace Nimbara.Engine;

/// <summary>The level of a note over time. Fades are exponential, as with everything that rings.</summary>
/// <param name="gate">How long the note is held, in seconds.</param>
internal readonly struct Envelope(Instrument instrument, double gate)
{
    /// <summary>The natural logarithm of a thousand. After fading by that factor, a sound is inaudible.</summary>
    private const double Faded = 6.9;

    private readonly bool rings = instrument.Sustain <= 0;

    /// <summary>The tones of bars and strings already fade on their own, each at its own speed.</summary>
    private readonly bool fadesByItself = instrument is { Sustain: <= 0, Wave: Wave.Sine or Wave.String };

    /// <summary>Seconds until the note is silent.</summary>
    public double Length => rings
        ? instrument.Attack + instrument.Decay * instrument.Partials.Max(partial => partial.Decay)
        : Math.Max(gate, instrument.Attack) + instrument.Release;

    public double At(double time)
    {
        var level = time < instrument.Attack ? Rise(time / instrument.Attack) : 1;
        if (!fadesByItself)
            level *= instrument.Sustain + (1 - instrument.Sustain) * Fade(time - instrument.Attack, instrument.Decay);
        return rings ? level : level * Fade(time - Math.Max(gate, instrument.Attack), instrument.Release);
    }

    public static double Fade(double time, double decay) => time <= 0 ? 1 : Math.Exp(-Faded * time / decay);

    /// <summary>Smooth at both ends, because a corner would click.</summary>
    private static double Rise(double share) => 0.5 - 0.5 * Math.Cos(Math.PI * share);
}
