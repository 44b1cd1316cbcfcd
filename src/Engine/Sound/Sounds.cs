namespace Nimbara.Engine;

/// <summary>
/// Plays sounds by key. A sound may have variations; an unknown key warns and does nothing.
/// Without a sound device everything runs in silence.
/// </summary>
public static class Sounds
{
    /// <summary>A random variation, or the one named.</summary>
    public static Voice? Play(string key, string? variation = null, float volume = 1, float pitch = 1) => throw new NotImplementedException();

    public static Voice? Play(string key, int variation, float volume = 1, float pitch = 1) => throw new NotImplementedException();

    public static bool Has(string key) => throw new NotImplementedException();

    /// <summary>Stops every voice of a sound.</summary>
    public static void Stop(string key, float fade = 0) => throw new NotImplementedException();

    public static bool IsPlaying(string key) => throw new NotImplementedException();

    /// <summary>A bus by name, such as "SFX_BUS"; made when first asked for.</summary>
    public static SoundBus Bus(string name) => throw new NotImplementedException();

    /// <summary>A named list of pieces that play one after another.</summary>
    public static Playlist? Playlist(string name) => throw new NotImplementedException();

    /// <summary>Adds a sound at run time, as a variation of a key.</summary>
    public static void Add(string key, string variation, SoundRecipe recipe, string bus = "SFX_BUS") => throw new NotImplementedException();

    public static bool IsMuted { get; set; }
}

/// <summary>One sound that plays.</summary>
public sealed class Voice
{
    public bool IsPlaying => throw new NotImplementedException();
    public float Volume { get; set; }
    public event Action? Ended;
    public void Pause() => throw new NotImplementedException();
    public void Resume() => throw new NotImplementedException();
    public void Stop(float fade = 0) => throw new NotImplementedException();
    public void FadeTo(float volume, float seconds) => throw new NotImplementedException();
    private void Tell() => Ended?.Invoke();
}

/// <summary>Voices that share a volume. The volume is kept between runs.</summary>
public sealed class SoundBus
{
    public float Volume { get; set; } = 1;
    public bool IsMuted { get; set; }
    public void Stop() => throw new NotImplementedException();
    public void FadeTo(float volume, float seconds) => throw new NotImplementedException();
}

public sealed class Playlist
{
    public bool IsPlaying => throw new NotImplementedException();
    public void Play(float fade = 0) => throw new NotImplementedException();
    public void Play(string piece, float fade = 0) => throw new NotImplementedException();
    public void Next(float fade = 0) => throw new NotImplementedException();
    public void Pause() => throw new NotImplementedException();
    public void Resume() => throw new NotImplementedException();
    public void Stop(float fade = 0) => throw new NotImplementedException();
}

/// <summary>How a sound is made: notes, waves, envelopes. Read from JSON under content/sound.</summary>
public sealed partial class SoundRecipe;
