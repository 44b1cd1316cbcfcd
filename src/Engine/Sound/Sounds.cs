namespace Nimbara.Engine;

/// <summary>
/// Plays sounds by key: the name of a recipe in content/sound. "merge[3]" is the variation "3" of "merge".
/// An unknown key only logs a warning. Without a sound device, sounds still take their time, but silently.
/// </summary>
public static class Sounds
{
    private static SoundSystem System => Runtime.Current.Sounds;

    /// <summary>Mutes everything. Sounds continue silently.</summary>
    public static bool IsMuted
    {
        get => System.IsMuted;
        set => System.IsMuted = value;
    }

    /// <summary>Plays the given variation, or a random one.</summary>
    public static Voice? Play(string key, string? variation = null, float volume = 1, float pitch = 1) =>
        System.Play(key, variation, volume, pitch);

    /// <summary>Plays the variation at an index, or the nearest one if there are fewer.</summary>
    public static Voice? Play(string key, int variation, float volume = 1, float pitch = 1) =>
        System.Play(key, variation, volume, pitch);

    /// <summary>Synthesises a sound in advance. Otherwise its first play is late, for a piece of music by seconds.</summary>
    public static void Prepare(string key) => System.Prepare(key);

    public static bool Has(string key) => System.Has(key);

    /// <summary>The length of a variation, in seconds; 0 if it does not exist.</summary>
    public static double LengthOf(string key, string variation) => System.LengthOf(key, variation);

    public static bool IsPlaying(string key) => System.IsPlaying(key);

    /// <summary>Stops all voices of a sound.</summary>
    public static void Stop(string key, float fade = 0) => System.Stop(key, fade);

    /// <summary>The bus with this name, such as "SFX_BUS". Created when it is first used.</summary>
    public static SoundBus Bus(string name) => System.Bus(name);

    /// <summary>The playlist with this name; null, with a warning, if it does not exist.</summary>
    public static Playlist? Playlist(string name) => System.Playlist(name);

    /// <summary>Adds a sound at run time, as a variation of a key.</summary>
    public static void Add(string key, string variation, SoundRecipe recipe) => System.Add(key, variation, recipe);

    /// <summary>Removes a variation, and stops its voices.</summary>
    public static void Remove(string key, string variation) => System.Remove(key, variation);
}
