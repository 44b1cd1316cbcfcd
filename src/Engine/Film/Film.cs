using System.Buffers.Binary;
using System.Text;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>A film that the phone has taken.</summary>
public sealed class Film
{
    private readonly byte[] content;
    private readonly List<Range> pictures = [];
    private (int Frame, Sprite? Picture) shown = (-1, null);

    private Film(byte[] content) => this.content = content;

    public float FramesPerSecond { get; private set; }

    public int Frames => pictures.Count;

    /// <summary>In seconds.</summary>
    public float Duration => Frames / FramesPerSecond;

    /// <summary>Null if it does not exist or is not complete.</summary>
    public static Film? Open(string path)
    {
        try
        {
            var film = new Film(File.ReadAllBytes(path));
            film.ReadChunks(12, film.content.Length);
            return film is { Frames: > 0, FramesPerSecond: > 0 } ? film : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Warning($"{path} cannot be played: {exception.Message}");
            return null;
        }
    }

    /// <summary>The picture at a time, in seconds.</summary>
    public Sprite? At(float time)
    {
        var frame = Math.Clamp((int)(time * FramesPerSecond), 0, Frames - 1);
        // An empty picture repeats the one before it.
        while (frame > 0 && pictures[frame].Start.Equals(pictures[frame].End))
            frame--;
        if (shown.Frame != frame)
            shown = (frame, Read(content[pictures[frame]]));
        return shown.Picture;
    }

    private static Sprite? Read(byte[] jpeg)
    {
        using var image = SKImage.FromEncodedData(jpeg);
        return image is null ? null : Sprite.Of(image);
    }

    private void ReadChunks(int place, int end)
    {
        while (place + 8 <= end)
        {
            var (name, size, start) = (Name(place), Number(place + 4), place + 8);
            if (size < 0 || start + size > end)
                return;
            if (name == "LIST")
                ReadChunks(start + 4, start + size);
            else if (name == "strh" && Name(start) == "vids")
                FramesPerSecond = (float)Number(start + 24) / Number(start + 20);
            else if (name == "00dc")
                pictures.Add(start..(start + size));
            place = start + size + size % 2;
        }
    }

    private int Number(int place) => BinaryPrimitives.ReadInt32LittleEndian(content.AsSpan(place));

    private string Name(int place) => Encoding.ASCII.GetString(content, place, 4);
}
