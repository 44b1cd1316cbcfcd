using System.Globalization;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// The phone's recorder: films what the screen shows of the world, with its sound. Each step reports its end in a later
/// frame, with an error message or null.
/// </summary>
public sealed class ScreenRecorder
{
    private const int FramesPerSecond = 15;

    /// <summary>Pictures that may wait to be written; when there are more, the film shows the last one for longer.</summary>
    private const int MostWaiting = 4;

    private readonly string path, shared, gallery;
    private Recording? film;
    private Task writing = Task.CompletedTask;
    private int waiting;
    private double started;
    private int taken;

    internal ScreenRecorder(string dataFolder)
    {
        path = Path.Combine(dataFolder, "Film", "last.avi");
        shared = Path.Combine(dataFolder, "Film", "Nimbara.avi");
        gallery = Path.Combine(dataFolder, "Gallery");
    }

    /// <summary>The film is complete. Its file stays until it is discarded or the next one begins.</summary>
    public event Action<string>? Finished;

    /// <summary>Whether the phone has a recorder at all.</summary>
    public bool CanRecord { get; set; } = true;

    public bool IsRecording { get; private set; }

    /// <summary>Whether the player has kept any film.</summary>
    public bool HasFilms => Directory.Exists(gallery);

    /// <summary>Null without a sound device; films are silent then.</summary>
    private static Mixer? Mixer => Runtime.Current.Services.Speaker?.Mixer;

    public void Prepare(Action<string?> ended) => Tell(ended, CanRecord ? null : "The phone has no recorder.");

    public void Start(Action<string?> ended)
    {
        if (IsRecording || !CanRecord)
        {
            Tell(ended, IsRecording ? "It records already." : "The phone has no recorder.");
            return;
        }

        var last = film;
        film = new Recording(path, FramesPerSecond, Mixer is null ? null : new SoundTrack());
        Mixer?.Track = film.Sound;
        (IsRecording, started, taken) = (true, Clock.RealTime, 0);
        // One that broke off is still open.
        Do(() => last?.Dispose());
        Tell(ended, null);
    }

    public void Stop(Action<string?> ended)
    {
        if (!IsRecording)
        {
            Tell(ended, "It does not record.");
            return;
        }

        End();
        var ending = film!;
        Do(() =>
        {
            if (ending.IsEmpty)
                throw new IOException("Nothing was recorded.");
            ending.Dispose();
        }, error =>
        {
            ended(error);
            if (error is null)
                Finished?.Invoke(path);
        });
    }

    /// <summary>Also ends a recording that is under way.</summary>
    public void Discard(Action<string?> ended)
    {
        End();
        var unwanted = film;
        Do(() => unwanted?.Dispose());
        Do(() => File.Delete(path), ended);
    }

    /// <summary>Keeps a copy among the player's films.</summary>
    public void SaveToGallery(Action<string?> ended)
    {
        var name = Clock.Now.ToString("yyyy-MM-dd HH.mm.ss", CultureInfo.InvariantCulture);
        Do(() =>
        {
            Directory.CreateDirectory(gallery);
            File.Copy(path, Path.Combine(gallery, $"Nimbara {name}.avi"), overwrite: true);
        }, ended);
    }

    /// <summary>Shows the kept films as the system shows a folder.</summary>
    public void OpenGallery() => Runtime.Current.Services.OpenAddress(new Uri(gallery));

    /// <summary>Hands a copy of the film to whatever the system opens films with. It stays until the next one is shared.</summary>
    public void Share(Action<string?> ended)
    {
        var open = Runtime.Current.Services.OpenAddress;
        Do(() =>
        {
            File.Copy(path, shared, overwrite: true);
            open(new Uri(shared));
        }, ended);
    }

    /// <summary>Called once a frame while it records; reads the screen only when a picture is due.</summary>
    internal void Film(Func<SKImage> read)
    {
        var (to, due) = (film!, (int)((Clock.RealTime - started) * FramesPerSecond) + 1 - taken);
        if (to.IsBroken)
            End();
        if (to.IsBroken || due <= 0)
            return;
        var image = taken == 0 || waiting < MostWaiting ? read() : null;
        taken += due;
        Interlocked.Increment(ref waiting);
        Do(() =>
        {
            Interlocked.Decrement(ref waiting);
            using (image)
                to.Add(image, due);
        });
    }

    private void End()
    {
        IsRecording = false;
        Mixer?.Track = null;
    }

    /// <summary>Runs the work on another thread, after all previous work.</summary>
    private void Do(Action work, Action<string?>? ended = null) => writing = writing.ContinueWith(_ =>
    {
        string? error = null;
        try
        {
            work();
        }
        catch (Exception exception)
        {
            error = exception.Message;
        }

        if (ended is not null)
            Tell(ended, error);
    }, TaskScheduler.Default);

    private static void Tell(Action<string?> ended, string? error) => Runtime.CurrentOrNull?.MainThread.Post(_ => ended(error), null);
}
