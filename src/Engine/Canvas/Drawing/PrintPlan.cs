using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>Strokes that are to become pixels. Any thread may draw them.</summary>
/// <param name="Print">Whom they are for.</param>
/// <param name="Strokes">What is drawn.</param>
/// <param name="Place">From the strokes' units to pixels of the target.</param>
/// <param name="Bounds">The pixels of the target that they touch there.</param>
internal sealed record PrintPlan(Print Print, SKPicture Strokes, Matrix3x2 Place, SKRectI Bounds)
{
    public StoredImage Draw()
    {
        var info = new SKImageInfo(Math.Max(1, Bounds.Width), Math.Max(1, Bounds.Height), SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        surface.Canvas.SetMatrix((Place * Matrix3x2.CreateTranslation(-Bounds.Left, -Bounds.Top)).ToSkia());
        surface.Canvas.DrawPicture(Strokes);
        using var pixels = surface.PeekPixels();
        // What is known to cover everything below it is copied rather than mixed.
        var image = pixels.ComputeIsOpaque() ? SKImage.FromPixelCopy(pixels.WithAlphaType(SKAlphaType.Opaque)) : surface.Snapshot();
        return new StoredImage(image, Place, Bounds.Location);
    }
}
