using System.Runtime.InteropServices;
using System.Text;

namespace Nimbara.Engine;

/// <summary>Writes an AVI file of JPEG pictures, optionally with sound, which every common player opens.</summary>
internal sealed class FilmWriter : IDisposable
{
    private const int KeyFrame = 0x10;
    private const int HasIndex = 0x10;

    /// <summary>Bytes per sample of sound: left and right, 16 bits each.</summary>
    private const int SoundFrame = 4;

    private readonly BinaryWriter file;
    private readonly List<(string Stream, int Offset, int Size)> index = [];
    private readonly long framesPlace, streamLengthPlace, soundLengthPlace, moviePlace;
    private int soundLength;

    public FilmWriter(Stream stream, int width, int height, int framesPerSecond, bool hasSound)
    {
        file = new BinaryWriter(stream, Encoding.ASCII);
        Write("RIFF", 0, "AVI ");
        Write("LIST", 4 + 64 + 12 + 64 + 48 + (hasSound ? 12 + 64 + 24 : 0), "hdrl");
        Write("avih", 56, 1_000_000 / framesPerSecond, 0, 0, HasIndex);
        framesPlace = stream.Position;
        Write(0, 0, hasSound ? 2 : 1, 0, width, height, 0, 0, 0, 0);
        Write("LIST", 4 + 64 + 48, "strl");
        Write("strh", 56, "vids", "MJPG", 0, 0, 0, 1, framesPerSecond, 0);
        streamLengthPlace = stream.Position;
        Write(0, 0, -1, 0, 0, width | height << 16);
        Write("strf", 40, 40, width, height, 1 | 24 << 16, "MJPG", width * height * 3, 0, 0, 0, 0);
        if (hasSound)
        {
            Write("LIST", 4 + 64 + 24, "strl");
            Write("strh", 56, "auds", 0, 0, 0, 0, SoundFrame, SoundFrame * Sample.Rate, 0);
            soundLengthPlace = stream.Position;
            Write(0, 0, -1, SoundFrame, 0, 0);
            Write("strf", 16, 1 | 2 << 16, Sample.Rate, SoundFrame * Sample.Rate, SoundFrame | 16 << 16);
        }

        moviePlace = stream.Position;
        Write("LIST", 0, "movi");
    }

    public int Frames { get; private set; }

    /// <param name="jpeg">Empty to repeat the last picture.</param>
    public void Add(ReadOnlySpan<byte> jpeg)
    {
        Frames++;
        Add("00dc", jpeg);
    }

    /// <param name="sound">Since the last call, left and right alternating.</param>
    public void Add(ReadOnlySpan<short> sound)
    {
        soundLength += sound.Length / 2;
        if (sound.Length > 0)
            Add("01wb", MemoryMarshal.AsBytes(sound));
    }

    /// <summary>Writes the index and the lengths, without which no player opens the file.</summary>
    public void Dispose()
    {
        // Closed also when the disk is full.
        using var closed = file;
        var stream = file.BaseStream;
        Set(moviePlace + 4, (int)(stream.Position - moviePlace - 8));
        Write("idx1", index.Count * 16);
        foreach (var (name, offset, size) in index)
            Write(name, KeyFrame, offset, size);
        Set(4, (int)stream.Length - 8);
        Set(framesPlace, Frames);
        Set(streamLengthPlace, Frames);
        if (soundLengthPlace > 0)
            Set(soundLengthPlace, soundLength);
    }

    private void Add(string stream, ReadOnlySpan<byte> content)
    {
        index.Add((stream, (int)(file.BaseStream.Position - moviePlace - 8), content.Length));
        Write(stream, content.Length);
        file.Write(content);
        if (content.Length % 2 != 0)
            file.Write((byte)0);
    }

    private void Set(long place, int value)
    {
        var end = file.BaseStream.Position;
        file.BaseStream.Position = place;
        file.Write(value);
        file.BaseStream.Position = end;
    }

    /// <summary>Numbers, and names of four letters.</summary>
    private void Write(params ReadOnlySpan<Field> fields)
    {
        foreach (var field in fields)
            file.Write(field.Value);
    }

    private readonly record struct Field(int Value)
    {
        public static implicit operator Field(int value) => new(value);

        public static implicit operator Field(string name) => new(name[0] | name[1] << 8 | name[2] << 16 | name[3] << 24);
    }
}
