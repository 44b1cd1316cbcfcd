namespace Nimbara.Engine;

/// <summary>
/// Plays sounds by key: the name of a recipe under content/sound. "merge[3]" is the variation "3" of "merge".
/// An unknown key warns and does nothing. Without a sound device everything runs in silence.
/// </summary>
public static class Sounds
{
    private static SoundSystem System => Runtime.Current.Sounds;

    /// <summary>Mutes everything; what plays goes on in silence.</summary>
    public static bool IsMuted
    {
        get => System.IsMuted;
        set => System.IsMuted = value;
    }

    /// <summary>A random variation, or the one named.</summary>
    public static Voice? Play(string key, string? variation = null, float volume = 1, float pitch = 1) =>
        System.Play(key, variation, volume, pitch);

    /// <summary>The variation at an index; the nearest one when there are not so many.</summary>
    public static Voice? Play(string key, int variation, float volume = 1, float pitch = 1) =>
        System.Play(key, variation, volume, pitch);

    /// <summary>Makes a sound beforehand; otherwise this is done when it is first played, which for a piece of music takes seconds.</summary>
    public static void Prepare(string key) => System.Prepare(key);

    public static bool Has(string key) => System.Has(key);

    /// <summary>How long a variation takes, in seconds; 0 when there is none.</summary>
    public static double LengthOf(string key, string variation) => System.LengthOf(key, variation);

    public static bool IsPlaying(string key) => System.IsPlaying(key);

    /// <summary>Stops every voice of a sound.</summary>
    public static void Stop(string key, float fade = 0) => System.Stop(key, fade);

    /// <summary>A bus by name, such as "SFX_BUS"; made when first asked for.</summary>
    public static SoundBus Bus(string name) => System.Bus(name);

    /// <summary>A list of pieces by name; null, with a warning, when there is none.</summary>
    public static Playlist? Playlist(string name) => System.Playlist(name);

    /// <summary>Adds a sound at run time, as a variation of a key.</summary>
    public static void Add(string key, string variation, SoundRecipe recipe) => System.Add(key, variation, recipe);

    /// <summary>Takes a variation away again; what plays of it is stopped.</summary>
    public static void Remove(string key, string variation) => System.Remove(key, variation);
}
