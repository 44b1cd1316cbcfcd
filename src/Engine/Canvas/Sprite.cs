using System.Numerics;
using SkiaSharp;
using Svg.Skia;

namespace Nimbara.Engine;

/// <summary>A picture that can be drawn at any size. Kept by the asset catalogue and shared.</summary>
public sealed partial class Sprite
{
    internal Sprite(string key, SKPicture drawing)
    {
        Key = key;
        Drawing = drawing;
        Size = new Vector2(drawing.CullRect.Width, drawing.CullRect.Height);
    }

    public string Key { get; }

    /// <summary>The size at which it was drawn.</summary>
    public Vector2 Size { get; }

    internal SKPicture Drawing { get; }

    /// <summary>From the bytes of an SVG, PNG, JPEG or WebP file; fails when they are none.</summary>
    internal static Sprite Read(string key, byte[] file)
    {
        using var image = SKImage.FromEncodedData(file);
        if (image is null)
            return new Sprite(key, new SKSvg().Load(new MemoryStream(file)) ?? throw new InvalidDataException("It is not a picture."));
        using var recorder = new SKPictureRecorder();
        recorder.BeginRecording(image.Info.Rect).DrawImage(image, 0, 0, new SKSamplingOptions(SKCubicResampler.Mitchell));
        return new Sprite(key, recorder.EndRecording());
    }
}
