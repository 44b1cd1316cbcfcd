using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>All that the player saw in one frame. Take it at the end of a frame, before the next one is drawn over it.</summary>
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

    /// <summary>To show it in the game.</summary>
    public Sprite Sprite
    {
        get
        {
            using var recorder = new SKPictureRecorder();
            recorder.BeginRecording(SKRect.Create(image.Width, image.Height)).DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear));
            return new Sprite("", recorder.EndRecording());
        }
    }

    public static ScreenPicture Take()
    {
        var picture = new ScreenPicture(Runtime.Current.Services.Screen.Read());
        // It takes longer than a frame, and is done by the time that somebody has looked at it.
        Runtime.Current.Workers.Run(() => picture.png.Value);
        return picture;
    }

    /// <summary>The file is there whole, or not at all.</summary>
    /// <exception cref="IOException">It could not be written.</exception>
    public void SavePng(string file) => WholeFile.Write(file, png.Value);
}
