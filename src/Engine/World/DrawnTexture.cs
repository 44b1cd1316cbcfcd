using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>A texture that a camera draws, see <see cref="Camera.Target"/>.</summary>
public sealed class DrawnTexture(int width, int height) : Texture(new Vector2(width, height))
{
    /// <summary>The picture as it was drawn last; empty before that, and where nothing is drawn.</summary>
    public Sprite Read()
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(width, height));
        var pixels = Runtime.Current.World.Read(this) ?? new byte[width * height * 4];
        using var image = SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul), pixels);
        canvas.Scale(1, -1, 0, height / 2f);
        canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default);
        return new Sprite("", recorder.EndRecording());
    }
}
