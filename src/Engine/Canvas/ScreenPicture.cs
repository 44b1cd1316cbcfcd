using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>All that the player saw in one frame. Take it at the end of a frame, before the next one is drawn over it.</summary>
public sealed class ScreenPicture
{
    private readonly SKImage image;

    internal ScreenPicture(SKImage image) => this.image = image;

    public Vector2 Size => new(image.Width, image.Height);

    /// <summary>To show it in the game.</summary>
    public Sprite Sprite
    {
        get
        {
            using var recorder = new SKPictureRecorder();
            recorder.BeginRecording(SKRect.Create(image.Width, image.Height)).DrawImage(image, 0, 0, SKSamplingOptions.Default);
            return new Sprite("", recorder.EndRecording());
        }
    }

    public static ScreenPicture Take() => new(Runtime.Current.Services.Screen.Read());

    /// <summary>The file is there whole, or not at all.</summary>
    /// <exception cref="IOException">It could not be written.</exception>
    public void SavePng(string file)
    {
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        WholeFile.Write(file, png.ToArray());
    }
}
