namespace Nimbara.Engine;

/// <summary>The sounds behind <see cref="Sounds"/>, and the voices that are playing.</summary>
internal sealed class SoundSystem(Runtime runtime)
{
    /// <summary>How often a sound can play at the same time. After that, the oldest voice stops.</summary>
    private const int MostVoices = 6;

    private const float QuickFade = 0.03f;

    private readonly Dictionary<string, SoundGroup?> groups = [];
    private readonly Dictionary<string, SoundBus> buses = [];
    private readonly Dictionary<string, Playlist> playlists = [];
    private readonly List<Voice> voices = [];

    /// <summary>Not <see cref="Chance"/>, because sounds must not influence the game.</summary>
    private readonly Random dice = new(1);

    private Synthesizer? synthesizer;
    private Dictionary<string, PlaylistDefinition>? playlistDefinitions;
    private double time;

    public bool IsMuted { get; set; }

    private bool IsSilent => IsMuted || !runtime.Services.Screen.IsSeen;

    private Mixer? Mixer => runtime.Services.Speaker?.Mixer;

    public Voice? Play(string key, string? variation, float volume, float pitch)
    {
        if (Find(key, out var inKey) is not { } group)
            return null;
        variation ??= inKey;
        if (variation is null)
            return Play(group, group.Clips[dice.Next(group.Clips.Count)], volume, pitch);
        if (group.Clips.Find(clip => clip.Name == variation) is { } clip)
            return Play(group, clip, volume, pitch);
        Log.Warning($"Sound \"{key}\" has no variation \"{variation}\".");
        return null;
    }

    public Voice? Play(string key, int variation, float volume, float pitch) => Find(key, out _) is { } group
        ? Play(group, group.Clips[Math.Clamp(variation, 0, group.Clips.Count - 1)], volume, pitch)
        : null;

    public void Prepare(string key)
    {
        if (Mixer is not null && Find(key, out _) is { } group)
            group.Clips.ForEach(static clip => clip.Make());
    }

    /// <summary>Content is also checked on other threads, so the files come first.</summary>
    public bool Has(string key) => runtime.Assets.Has<SoundRecipe>(PathOf(key)) || groups.GetValueOrDefault(key) is not null;

    public double LengthOf(string key, string variation) => Find(key, out _)?.Clips.Find(clip => clip.Name == variation)?.Length ?? 0;

    public bool IsPlaying(string key) =>
        groups.GetValueOrDefault(key) is { } group && voices.Exists(voice => voice.IsPlaying && group.Clips.Contains(voice.Clip));

    public void Stop(string key, float fade)
    {
        if (groups.GetValueOrDefault(key) is { } group)
            Stop(voice => group.Clips.Contains(voice.Clip), fade);
    }

    public void Stop(Predicate<Voice> match, float fade)
    {
        foreach (var voice in voices.FindAll(match))
            voice.Stop(fade);
    }

    public SoundBus Bus(string name)
    {
        if (!buses.TryGetValue(name, out var bus))
            buses.Add(name, bus = new SoundBus(name, this));
        return bus;
    }

    public Playlist? Playlist(string name)
    {
        playlistDefinitions ??= Read<Dictionary<string, PlaylistDefinition>>("playlists") ?? [];
        if (playlists.TryGetValue(name, out var playlist))
            return playlist;
        if (playlistDefinitions.TryGetValue(name, out var definition))
            playlists.Add(name, playlist = new Playlist(definition));
        else
            Log.Warning($"There is no playlist \"{name}\".");
        return playlist;
    }

    public void Add(string key, string variation, SoundRecipe recipe)
    {
        Remove(key, variation);
        if (groups.GetValueOrDefault(key) is not { } group)
            groups[key] = group = new SoundGroup(recipe.Bus, recipe.PitchSpread, []);
        group.Clips.Add(MakeClip(key, variation, recipe, null));
    }

    public void Remove(string key, string variation)
    {
        if (groups.GetValueOrDefault(key) is not { } group || group.Clips.Find(clip => clip.Name == variation) is not { } gone)
            return;
        Stop(voice => voice.Clip == gone, QuickFade);
        group.Clips.Remove(gone);
        if (group.Clips.Count == 0)
            groups.Remove(key);
    }

    /// <summary>Called once a frame. Sounds run in real time, independently of <see cref="Clock.Scale"/>.</summary>
    public void Advance()
    {
        var delta = runtime.Time.Real - time;
        time = runtime.Time.Real;
        // By index, because a listener may play the next sound when one ends.
        for (int i = 0, count = voices.Count; i < count; i++)
            voices[i].Advance(delta, Mixer, IsSilent);
        voices.RemoveAll(static voice => voice.IsOver);
        foreach (var playlist in playlists.Values)
            playlist.Advance();
    }

    private Voice Play(SoundGroup group, Clip clip, float volume, float pitch)
    {
        var alike = voices.FindAll(voice => !voice.IsEnding && group.Clips.Contains(voice.Clip));
        if (alike.Count >= MostVoices)
            alike[0].Stop(QuickFade);
        pitch *= MathF.Pow(2, group.PitchSpread * (2 * dice.NextSingle() - 1) / 12);
        var voice = new Voice(clip, Bus(group.Bus), volume, pitch);
        voices.Add(voice);
        voice.Advance(0, Mixer, IsSilent);
        return voice;
    }

    private SoundGroup? Find(string key, out string? variation)
    {
        variation = null;
        if (key.EndsWith(']') && key.IndexOf('[') is > 0 and var bracket)
            (key, variation) = (key[..bracket], key[(bracket + 1)..^1]);
        if (!groups.TryGetValue(key, out var group))
            groups.Add(key, group = Load(key));
        return group;
    }

    private SoundGroup? Load(string key)
    {
        if (Read<SoundRecipe>(key) is not { } recipe)
            return null;
        try
        {
            return new SoundGroup(recipe.Bus, recipe.PitchSpread, recipe.Variations.Count == 0
                ? [MakeClip(key, "", recipe, null)]
                : [.. recipe.Variations.Select(variation => MakeClip(key, variation.Name, recipe, variation))]);
        }
        catch (DefinitionException exception)
        {
            Log.Warning($"Sound \"{key}\" cannot be played: {exception.Message}");
            return null;
        }
    }

    private Clip MakeClip(string key, string name, SoundRecipe recipe, SoundVariation? variation) =>
        new(key, name, recipe, variation, synthesizer ??= new Synthesizer(Read<Dictionary<string, Instrument>>("instruments") ?? []));

    private T? Read<T>(string key) where T : class => runtime.Assets.Load<T>(PathOf(key));

    private static string PathOf(string key) => $"sound/{key}";
}
