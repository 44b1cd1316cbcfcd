using System.Runtime.InteropServices;
using SkiaSharp;

namespace Nimbara.Engine.Tests;

public sealed class FilmTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("nimbara-");

    public void Dispose()
    {
        player.Dispose();
        folder.Delete(true);
    }

    [Fact]
    public void AFilmHoldsItsPicturesAndWhatWasHeardMeanwhile()
    {
        var path = Path.Combine(folder.FullName, "whale.avi");
        var (mixer, output) = (new Mixer { Track = new SoundTrack() }, new float[2 * Sample.Rate / 15]);
        mixer.Add(new Channel(new Sample([.. Enumerable.Range(0, 8 * Sample.Rate).Select(i => (short)(12_000 * Math.Sin(i / 2 * 0.06)))]), 1) { Volume = 1 });
        var heard = new List<short>();
        using (var film = new FilmWriter(File.Create(path), 64, 128, 15, hasSound: true))
        {
            for (var i = 0; i < 30; i++)
            {
                mixer.Fill(output);
                var sound = mixer.Track.Take();
                heard.AddRange(sound);
                film.Add(i % 3 == 0 ? Picture((byte)(8 * i)) : []);
                film.Add(sound);
            }
        }

        var played = Film.Open(path)!;
        Assert.Equal((30, 15, 2), (played.Frames, played.FramesPerSecond, played.Duration));
        Assert.NotNull(played.At(1));
        Assert.Equal(2 * 2 * Sample.Rate, heard.Count);
        Assert.InRange(heard.Max(), 11_900, 12_000);
        Assert.True(File.ReadAllBytes(path).AsSpan().IndexOf(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(heard)[..1000])) > 0);
    }

    private static ReadOnlySpan<byte> Picture(byte grey)
    {
        using var picture = SKSurface.Create(new SKImageInfo(64, 128));
        picture.Canvas.Clear(new SKColor(grey, grey, grey));
        return picture.Snapshot().Encode(SKEncodedImageFormat.Jpeg, 80).ToArray();
    }
}
