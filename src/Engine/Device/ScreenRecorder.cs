using System.Globalization;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// The phone's recorder: films what the screen shows of the world. Each step tells its end in a later frame, with what
/// went wrong or null. The simulated phone has no microphone, so the films are silent.
/// </summary>
public sealed class ScreenRecorder
{
    private const int FramesPerSecond = 15;
    private const int Quality = 85;

    /// <summary>Pictures that wait to be written; beyond that the last one is shown longer.</summary>
    private const int MostWaiting = 4;

    private readonly string path, gallery;
    private FilmWriter? writer;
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

    public void Prepare(Action<string?> ended) => Tell(ended, CanRecord ? null : "The phone has no recorder.");

    public void Start(Action<string?> ended)
    {
        if (IsRecording || !CanRecord)
        {
            Tell(ended, IsRecording ? "It records already." : "The phone has no recorder.");
            return;
        }

        (IsRecording, started, taken, writer) = (true, Clock.RealTime, 0, null);
        Tell(ended, null);
    }

    public void Stop(Action<string?> ended)
    {
        if (!IsRecording)
        {
            Tell(ended, "It does not record.");
            return;
        }

        IsRecording = false;
        Do(() =>
        {
            var isEmpty = writer is not { Frames: > 0 };
            writer?.Dispose();
            writer = null;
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
        IsRecording = false;
        Do(() =>
        {
            writer?.Dispose();
            writer = null;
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
                    writer = new FilmWriter(File.Create(path), image.Width, image.Height, FramesPerSecond);
                }

                for (var i = 0; i < times; i++)
                    writer?.Add(i == 0 && jpeg is not null ? jpeg.AsSpan() : []);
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
