using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>Strokes to be turned into an image, on any thread.</summary>
/// <param name="Print">Gets the image.</param>
/// <param name="Place">From the strokes' units to pixels of the target.</param>
/// <param name="Bounds">The pixels of the target that they cover there.</param>
internal sealed record PrintPlan(Print Print, SKPicture Strokes, Matrix3x2 Place, SKRectI Bounds)
{
    /// <summary>How many rows of a large image one core draws at a time.</summary>
    private const int Stripe = 128;

    /// <summary>In pixels. Smaller images are finished before other cores could help.</summary>
    private const int Large = 1 << 17;

    public StoredImage Draw()
    {
        var info = new SKImageInfo(Math.Max(1, Bounds.Width), Math.Max(1, Bounds.Height), SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        using var pixels = surface.PeekPixels();
        if (info.Width * info.Height < Large)
            Draw(surface.Canvas, 0);
        else
            Parallel.For(0, (info.Height + Stripe - 1) / Stripe, i => DrawStripe(pixels, i * Stripe));
        // Skia copies opaque images, which is faster than blending them.
        var image = pixels.ComputeIsOpaque() ? SKImage.FromPixelCopy(pixels.WithAlphaType(SKAlphaType.Opaque)) : surface.Snapshot();
        return new StoredImage(image, Place, Bounds.Location);
    }

    private void DrawStripe(SKPixmap pixels, int top)
    {
        var info = pixels.Info.WithSize(pixels.Width, Math.Min(Stripe, pixels.Height - top));
        using var surface = SKSurface.Create(info, pixels.GetPixels(0, top), pixels.RowBytes);
        Draw(surface.Canvas, top);
    }

    private void Draw(SKCanvas canvas, int top)
    {
        canvas.SetMatrix((Place * Matrix3x2.CreateTranslation(-Bounds.Left, -Bounds.Top - top)).ToSkia());
        canvas.DrawPicture(Strokes);
    }
}
