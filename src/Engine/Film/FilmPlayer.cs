namespace Nimbara.Engine;

/// <summary>Plays a film over and over in a picture. Its sound is left out: the game's own goes on meanwhile.</summary>
public sealed class FilmPlayer(Picture screen) : Component
{
    private Task<Film?>? opening;
    private Film? film;
    private float time;

    /// <summary>The film is there and can be played.</summary>
    public bool IsPrepared => film is not null;

    public bool IsPlaying { get; private set; }

    /// <summary>Opens the file beside the game.</summary>
    public void Prepare(string path)
    {
        Release();
        opening = Runtime.Current.Workers.Run(() => Film.Open(path));
    }

    public void Play() => IsPlaying = true;

    /// <summary>Lets go of the film.</summary>
    public void Release() => (opening, film, time, IsPlaying) = (null, null, 0, false);

    protected override void OnUpdate()
    {
        if (opening is { IsCompleted: true })
            (film, opening) = (opening.Result, null);
        if (!IsPlaying || film is null)
            return;
        screen.Sprite = film.At(time);
        time = (time + Clock.Delta) % film.Duration;
    }
}
