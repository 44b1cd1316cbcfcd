using System.Runtime.InteropServices;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>A picture in memory on which several cores draw together.</summary>
internal sealed unsafe class PixelSheet : IDisposable
{
    /// <summary>Smaller areas are drawn faster by one core alone.</summary>
    private const int PixelsPerCore = 1 << 16;

    private readonly SKSurface?[] surfaces = new SKSurface?[Environment.ProcessorCount];
    private void* memory;
    private byte[] cutting = [];

    public PixelSheet(int width, int height)
    {
        Info = new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        memory = NativeMemory.AllocZeroed((nuint)Info.BytesSize);
    }

    public SKImageInfo Info { get; }

    /// <summary>Row by row from the top, four bytes each, with premultiplied opacity.</summary>
    public ReadOnlySpan<byte> Pixels => new(memory, Info.BytesSize);

    /// <summary>Draws a part of it; a large one in stripes, on several cores.</summary>
    /// <param name="part">In pixels.</param>
    /// <param name="draw">Gets a canvas, the stripe to draw, and the number of the core.</param>
    public void Draw(SKRectI part, Action<SKCanvas, SKRectI, int> draw)
    {
        var cores = Math.Clamp(part.Width * part.Height / PixelsPerCore, 1, surfaces.Length);
        if (cores == 1)
            draw(CanvasOf(0), part, 0);
        else
            DrawTogether(part, draw, cores);
    }

    /// <summary>The pixels of a part without gaps between its rows; valid until the next call.</summary>
    public ReadOnlySpan<byte> Cut(SKRectI part)
    {
        if (part.Width == Info.Width)
            return Pixels.Slice(part.Top * Info.RowBytes, part.Height * Info.RowBytes);
        var length = part.Width * Info.BytesPerPixel;
        if (cutting.Length < length * part.Height)
            cutting = new byte[length * part.Height];
        for (var row = 0; row < part.Height; row++)
            Pixels.Slice((part.Top + row) * Info.RowBytes + part.Left * Info.BytesPerPixel, length).CopyTo(cutting.AsSpan(row * length));
        return cutting.AsSpan(0, length * part.Height);
    }

    public SKImage Copy() => SKImage.FromPixelCopy(Info, (IntPtr)memory);

    /// <summary>The memory itself as an image, without a copy: valid only until the next drawing.</summary>
    public SKImage Look() => SKImage.FromPixels(Info, (IntPtr)memory);

    private void DrawTogether(SKRectI part, Action<SKCanvas, SKRectI, int> draw, int cores) => Parallel.For(0, cores, core =>
    {
        var (top, bottom) = (part.Top + part.Height * core / cores, part.Top + part.Height * (core + 1) / cores);
        draw(CanvasOf(core), new SKRectI(part.Left, top, part.Right, bottom), core);
    });

    private SKCanvas CanvasOf(int core) => (surfaces[core] ??= SKSurface.Create(Info, (IntPtr)memory)).Canvas;

    public void Dispose()
    {
        foreach (var surface in surfaces)
            surface?.Dispose();
        NativeMemory.Free(memory);
        memory = null;
    }
}
