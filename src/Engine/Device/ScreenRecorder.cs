using System.Globalization;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// The phone's recorder: films what the screen shows of the world, and what is heard of it. Each step tells its end in a
/// later frame, with what went wrong or null.
/// </summary>
public sealed class ScreenRecorder
{
    private const int FramesPerSecond = 15;
    private const int Quality = 85;

    /// <summary>Pictures that wait to be written; beyond that the last one is shown longer.</summary>
    private const int MostWaiting = 4;

    private readonly string path, gallery;
    private FilmWriter? writer;
    private SoundTrack? sound;
    private Task writing = Task.CompletedTask;
    private int waiting;
    private double started;
    private int taken;

    internal ScreenRecorder(string dataFolder)
    {
        path = Path.Combine(dataFolder, "Film", "last.avi");
        gallery = Path.Combine(dataFolder, "Gallery");
    }

    /// <summary>The film is whole; it lies there until the next one begins, or it is discarded.</summary>
    public event Action<string>? Finished;

    /// <summary>Whether the phone has a recorder at all.</summary>
    public bool CanRecord { get; set; } = true;

    public bool IsRecording { get; private set; }

    /// <summary>Whether the player has kept any film.</summary>
    public bool HasFilms => Directory.Exists(gallery);

    /// <summary>Null without a sound device, and so are the films silent.</summary>
    private static Mixer? Mixer => Runtime.Current.Services.Speaker?.Mixer;

    public void Prepare(Action<string?> ended) => Tell(ended, CanRecord ? null : "The phone has no recorder.");

    public void Start(Action<string?> ended)
    {
        if (IsRecording || !CanRecord)
        {
            Tell(ended, IsRecording ? "It records already." : "The phone has no recorder.");
            return;
        }

        (IsRecording, started, taken, writer) = (true, Clock.RealTime, 0, null);
        if (Mixer is { } mixer)
            mixer.Track = sound = new SoundTrack();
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
        Do(() =>
        {
            var isEmpty = writer is not { Frames: > 0 };
            Close();
            if (isEmpty)
                throw new IOException("Nothing was recorded.");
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
        Do(() =>
        {
            Close();
            File.Delete(path);
        }, ended);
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

    /// <summary>Hands the film to whatever the system opens films with.</summary>
    public void Share(Action<string?> ended)
    {
        var open = Runtime.Current.Services.OpenAddress;
        Do(() =>
        {
            if (!File.Exists(path))
                throw new FileNotFoundException("There is no film.");
            open(new Uri(path));
        }, ended);
    }

    /// <summary>Called once a frame while it records; reads the screen only when a picture is due.</summary>
    internal void Film(Func<SKImage> read)
    {
        var due = (int)((Clock.RealTime - started) * FramesPerSecond) + 1 - taken;
        if (due <= 0)
            return;
        taken += due;
        var image = waiting < MostWaiting ? read() : null;
        Interlocked.Increment(ref waiting);
        writing = writing.ContinueWith(_ => Write(image, due), TaskScheduler.Default);
    }

    private void End()
    {
        IsRecording = false;
        if (Mixer is { } mixer)
            mixer.Track = null;
    }

    private void Close()
    {
        writer?.Add(sound?.Take());
        writer?.Dispose();
        (writer, sound) = (null, null);
    }

    private void Write(SKImage? image, int times)
    {
        try
        {
            using (image)
            using (var jpeg = image?.Encode(SKEncodedImageFormat.Jpeg, Quality))
            {
                if (image is not null && writer is null)
                {
                    Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                    writer = new FilmWriter(File.Create(path), image.Width, image.Height, FramesPerSecond, sound is not null);
                }

                for (var i = 0; i < times; i++)
                    writer?.Add(i == 0 && jpeg is not null ? jpeg.AsSpan() : []);
                writer?.Add(sound?.Take());
            }
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The film breaks off: {exception.Message}");
            IsRecording = false;
        }
        finally
        {
            Interlocked.Decrement(ref waiting);
        }
    }

    /// <summary>After all that was begun before it.</summary>
    private void Do(Action work, Action<string?> ended) => writing = writing.ContinueWith(_ =>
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

        Tell(ended, error);
    }, TaskScheduler.Default);

    private static void Tell(Action<string?> ended, string? error) => Runtime.CurrentOrNull?.MainThread.Post(_ => ended(error), null);
}
