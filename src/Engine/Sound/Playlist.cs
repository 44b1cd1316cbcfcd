namespace Nimbara.Engine;

/// <summary>Pieces that play one after another for ever, each fading into the next. Written in content/sound/playlists.json.</summary>
public sealed class Playlist
{
    /// <summary>Seconds in which the next piece is surely made.</summary>
    private const double Preparation = 20;

    private readonly PlaylistDefinition definition;
    private Voice? voice;
    private float volume = 1;
    private int next;
    private bool isPaused;

    internal Playlist(PlaylistDefinition definition) => this.definition = definition;

    public bool IsPlaying => voice is { IsOver: false } && !isPaused;

    /// <summary>The key of the piece that plays, or is paused.</summary>
    public string? Piece { get; private set; }

    /// <summary>Plays instead of the list, such as the music of a place. Holds from the next piece on.</summary>
    public string? Theme { get; set; }

    /// <summary>Goes on where it was paused, or begins with the next piece.</summary>
    public void Play(float fade = 0)
    {
        Resume();
        if (!IsPlaying)
            Next(fade);
    }

    /// <summary>Turns to a piece, which need not be on the list.</summary>
    public void Play(string piece, float fade = 0)
    {
        Stop(fade);
        voice = Sounds.Play(piece, volume: fade > 0 ? 0 : volume);
        voice?.FadeTo(volume, fade);
        Piece = voice is null ? null : piece;
    }

    public void Next(float fade = 0)
    {
        // A piece that cannot be played is passed over.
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

    /// <summary>Holds for the pieces that follow, too.</summary>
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
/// <param name="Crossfade">Seconds in which one goes over into the next.</param>
internal sealed record PlaylistDefinition(List<string> Pieces, float Crossfade);
