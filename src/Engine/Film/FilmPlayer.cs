namespace Nimbara.Engine;

/// <summary>Plays a film in a loop, without its sound, because the game's own goes on.</summary>
public sealed class FilmPlayer(Picture screen) : Component
{
    private Task<Film?>? opening;
    private Film? film;
    private float time;

    /// <summary>Whether the film has been opened.</summary>
    public bool IsPrepared => film is not null;

    public bool IsPlaying { get; private set; }

    /// <summary>Opens the file on another thread.</summary>
    public void Prepare(string path)
    {
        Release();
        opening = Runtime.Current.Workers.Run(() => Film.Open(path));
    }

    public void Play() => IsPlaying = true;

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
