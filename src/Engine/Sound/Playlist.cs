namespace Nimbara.Engine;

/// <summary>Pieces of music that play in an endless loop, each fading into the next. Defined in content/sound/playlists.json.</summary>
public sealed class Playlist
{
    /// <summary>In seconds. Synthesising the next piece takes less than this.</summary>
    private const double Preparation = 20;

    private readonly PlaylistDefinition definition;
    private Voice? voice;
    private float volume = 1;
    private int next;
    private bool isPaused;

    internal Playlist(PlaylistDefinition definition) => this.definition = definition;

    public bool IsPlaying => voice is { IsOver: false } && !isPaused;

    /// <summary>The key of the current piece, which may be paused.</summary>
    public string? Piece { get; private set; }

    /// <summary>A piece that replaces the list, such as the music of a place, from the next piece on.</summary>
    public string? Theme { get; set; }

    /// <summary>Continues after a pause, or begins the next piece.</summary>
    public void Play(float fade = 0)
    {
        Resume();
        if (!IsPlaying)
            Next(fade);
    }

    /// <summary>Switches to a piece, which need not be on the list.</summary>
    public void Play(string piece, float fade = 0)
    {
        Stop(fade);
        voice = Sounds.Play(piece, volume: fade > 0 ? 0 : volume);
        voice?.FadeTo(volume, fade);
        Piece = voice is null ? null : piece;
    }

    public void Next(float fade = 0)
    {
        // Skips pieces that cannot be played.
        for (var left = definition.Pieces.Count; left > 0; left--)
        {
            Play(NextPiece, fade);
            next++;
            if (voice is not null)
                return;
        }
    }

    public void Pause()
    {
        isPaused = true;
        voice?.Pause();
    }

    public void Resume()
    {
        isPaused = false;
        voice?.Resume();
    }

    public void Stop(float fade = 0)
    {
        voice?.Stop(fade);
        (voice, Piece, isPaused) = (null, null, false);
    }

    /// <summary>Also applies to the pieces that follow.</summary>
    public void FadeTo(float volume, float seconds)
    {
        this.volume = volume;
        voice?.FadeTo(volume, seconds);
    }

    internal void Advance()
    {
        if (voice is null || isPaused)
            return;
        var left = voice.Length - voice.Position;
        if (left <= definition.Crossfade)
            Next(definition.Crossfade);
        else if (left <= definition.Crossfade + Preparation && definition.Pieces.Count > 0)
            Sounds.Prepare(NextPiece);
    }

    private string NextPiece => Theme ?? definition.Pieces[next % definition.Pieces.Count];
}

/// <param name="Pieces">Keys of sounds.</param>
/// <param name="Crossfade">How many seconds a piece takes to fade into the next.</param>
internal sealed record PlaylistDefinition(List<string> Pieces, float Crossfade);
