namespace Nimbara.Engine;

internal enum Wave
{
    /// <summary>A pure tone, or with <see cref="Instrument.Partials"/> a struck bar, glass or bell.</summary>
    Sine,
    Triangle,
    Saw,
    /// <summary>A plucked string.</summary>
    String,
    Noise,
}

/// <summary>One of the tones of a struck bar, glass or bell.</summary>
/// <param name="Ratio">Its pitch, as a multiple of the note's.</param>
/// <param name="Decay">How long it rings, as a multiple of the instrument's decay.</param>
internal sealed record Partial(float Ratio, float Level, float Decay = 1);

/// <summary>Turns notes into sound. Times are in seconds, pitches in semitones, frequencies in hertz.</summary>
internal sealed class Instrument
{
    public Wave Wave { get; init; }
    public List<Partial> Partials { get; init; } = [new(1, 1)];

    /// <summary>Makes all instruments equally loud, so that the volumes of tracks can be compared.</summary>
    public float Level { get; init; } = 1;

    public float Attack { get; init; } = 0.003f;

    /// <summary>The time until it has faded to <see cref="Sustain"/>.</summary>
    public float Decay { get; init; } = 0.5f;

    /// <summary>The level of a held note. At 0, notes always ring out, however short they are.</summary>
    public float Sustain { get; init; }

    public float Release { get; init; } = 0.1f;

    /// <summary>Removes higher frequencies; 0 for none.</summary>
    public float LowPass { get; init; }

    /// <summary>Where <see cref="LowPass"/> begins, to reach its value after <see cref="SweepTime"/>; 0 for no sweep.</summary>
    public float LowPassFrom { get; init; }

    public float SweepTime { get; init; } = 0.2f;

    /// <summary>Removes lower frequencies; 0 for none.</summary>
    public float HighPass { get; init; }

    /// <summary>How far a note begins from its real pitch.</summary>
    public float Bend { get; init; }

    public float BendTime { get; init; } = 0.05f;

    public float Vibrato { get; init; }

    public float VibratoRate { get; init; } = 5;

    /// <summary>How many players play each note.</summary>
    public int Players { get; init; } = 1;

    /// <summary>How much the players are out of tune with each other.</summary>
    public float Detune { get; init; } = 0.08f;

    /// <summary>How far apart the players sit, from 0 to 1.</summary>
    public float Width { get; init; } = 0.6f;
}
