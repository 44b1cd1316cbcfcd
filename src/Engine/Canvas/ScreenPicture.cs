using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>A screenshot. Take it at the end of a frame, see <see cref="Wait.EndOfFrame"/>.</summary>
public sealed class ScreenPicture
{
    private readonly SKImage image;
    private readonly Lazy<byte[]> png;

    internal ScreenPicture(SKImage image)
    {
        this.image = image;
        png = new(() =>
        {
            using var file = image.Encode(SKEncodedImageFormat.Png, 100);
            return file.ToArray();
        });
    }

    /// <summary>For showing it in the game.</summary>
    public Sprite Sprite => Sprite.Of(image);

    public static ScreenPicture Take()
    {
        var picture = new ScreenPicture(Runtime.Current.Services.Screen.Read());
        // Encoding takes longer than a frame, so it begins now, while the player looks at the picture.
        Runtime.Current.Workers.Run(() => picture.png.Value);
        return picture;
    }

    /// <summary>Never leaves half a file behind.</summary>
    /// <exception cref="IOException">It could not be written.</exception>
    public void SavePng(string file) => WholeFile.Write(file, png.Value);
}
