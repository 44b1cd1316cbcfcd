namespace Nimbara.Engine;

internal enum Wave
{
    /// <summary>Pure, or a struck bar, glass or bell with <see cref="Instrument.Partials"/>.</summary>
    Sine,
    Triangle,
    Saw,
    /// <summary>A plucked string.</summary>
    String,
    Noise,
}

/// <summary>One of the tones that a struck thing rings with.</summary>
/// <param name="Ratio">Its pitch, as a multiple of the note's.</param>
/// <param name="Level">How loud it is.</param>
/// <param name="Decay">How long it rings, as a multiple of the instrument's decay.</param>
internal sealed record Partial(float Ratio, float Level, float Decay = 1);

/// <summary>How notes are turned into sound. Times are seconds, pitches semitones, frequencies hertz.</summary>
internal sealed class Instrument
{
    public Wave Wave { get; init; }
    public List<Partial> Partials { get; init; } = [new(1, 1)];

    /// <summary>Brings instruments to the same loudness, so that tracks can be weighed by their volume.</summary>
    public float Level { get; init; } = 1;

    public float Attack { get; init; } = 0.003f;

    /// <summary>Until it has all but faded to <see cref="Sustain"/>.</summary>
    public float Decay { get; init; } = 0.5f;

    /// <summary>The level at which a note is held; without it a note rings out, however short it is written.</summary>
    public float Sustain { get; init; }

    public float Release { get; init; } = 0.1f;

    /// <summary>Lets pass what is lower; 0 for everything.</summary>
    public float LowPass { get; init; }

    /// <summary>Where <see cref="LowPass"/> comes from within <see cref="SweepTime"/>; 0 for no sweep.</summary>
    public float LowPassFrom { get; init; }

    public float SweepTime { get; init; } = 0.2f;

    /// <summary>Lets pass what is higher.</summary>
    public float HighPass { get; init; }

    /// <summary>How far from its pitch a note begins.</summary>
    public float Bend { get; init; }

    public float BendTime { get; init; } = 0.05f;

    public float Vibrato { get; init; }

    public float VibratoRate { get; init; } = 5;

    /// <summary>Players of the same note.</summary>
    public int Players { get; init; } = 1;

    /// <summary>How far the players are out of tune with each other.</summary>
    public float Detune { get; init; } = 0.08f;

    /// <summary>How far apart they sit, 0 to 1.</summary>
    public float Width { get; init; } = 0.6f;
}
