using System.Text;

namespace Nimbara.Engine;

/// <summary>Writes an AVI file of JPEG pictures, which every usual player opens.</summary>
internal sealed class FilmWriter : IDisposable
{
    private const int KeyFrame = 0x10;
    private const int HasIndex = 0x10;

    private readonly BinaryWriter file;
    private readonly List<(int Offset, int Size)> index = [];
    private readonly long framesPlace, streamLengthPlace, moviePlace;

    public FilmWriter(Stream stream, int width, int height, int framesPerSecond)
    {
        file = new BinaryWriter(stream, Encoding.ASCII);
        Write("RIFF", 0, "AVI ");
        Write("LIST", 4 + 64 + 12 + 64 + 48, "hdrl");
        Write("avih", 56, 1_000_000 / framesPerSecond, 0, 0, HasIndex);
        framesPlace = stream.Position;
        Write(0, 0, 1, 0, width, height, 0, 0, 0, 0);
        Write("LIST", 4 + 64 + 48, "strl");
        Write("strh", 56, "vids", "MJPG", 0, 0, 0, 1, framesPerSecond, 0);
        streamLengthPlace = stream.Position;
        Write(0, 0, -1, 0, 0, width | height << 16);
        Write("strf", 40, 40, width, height, 1 | 24 << 16, "MJPG", width * height * 3, 0, 0, 0, 0);
        moviePlace = stream.Position;
        Write("LIST", 0, "movi");
    }

    public int Frames => index.Count;

    /// <param name="jpeg">Empty for the last picture once more.</param>
    public void Add(ReadOnlySpan<byte> jpeg)
    {
        index.Add(((int)(file.BaseStream.Position - moviePlace - 8), jpeg.Length));
        Write("00dc", jpeg.Length);
        file.Write(jpeg);
        if (jpeg.Length % 2 != 0)
            file.Write((byte)0);
    }

    /// <summary>Without it the file has no end, and no player takes it.</summary>
    public void Dispose()
    {
        var stream = file.BaseStream;
        Set(moviePlace + 4, (int)(stream.Position - moviePlace - 8));
        Write("idx1", index.Count * 16);
        foreach (var (offset, size) in index)
            Write("00dc", KeyFrame, offset, size);
        Set(4, (int)stream.Length - 8);
        Set(framesPlace, index.Count);
        Set(streamLengthPlace, index.Count);
        file.Dispose();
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
