using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>A film while it is taken. Only one thread at a time writes it.</summary>
internal sealed class Recording(string path, int framesPerSecond, SoundTrack? sound) : IDisposable
{
    private const int Quality = 85;

    private FilmWriter? writer;
    private volatile bool isBroken;

    /// <summary>What is heard meanwhile; null for a silent film.</summary>
    public SoundTrack? Sound => sound;

    public bool IsEmpty => writer is null;

    /// <summary>The disk refused a part of it, so the rest is not written either.</summary>
    public bool IsBroken => isBroken;

    /// <param name="image">Null to show the last one for longer.</param>
    /// <param name="frames">How long it is shown.</param>
    public void Add(SKImage? image, int frames)
    {
        if (isBroken)
            return;
        try
        {
            using var jpeg = image?.Encode(SKEncodedImageFormat.Jpeg, Quality);
            if (image is not null && writer is null)
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                writer = new FilmWriter(File.Create(path), image.Width, image.Height, framesPerSecond, sound is not null);
            }

            for (var i = 0; i < frames; i++)
                writer?.Add(i == 0 && jpeg is not null ? jpeg.AsSpan() : []);
            writer?.Add(sound?.Take());
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The film breaks off: {exception.Message}");
            isBroken = true;
        }
    }

    /// <summary>Completes the file.</summary>
    public void Dispose()
    {
        using var complete = writer;
        writer = null;
        complete?.Add(sound?.Take());
    }
}
