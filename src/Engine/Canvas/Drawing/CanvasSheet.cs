using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// The picture of the 2D tree, kept from frame to frame. What is seen is written down anew each time, which is quick;
/// then only that is drawn in which the frame differs from the last one.
/// </summary>
internal sealed class CanvasSheet : IDisposable
{
    private readonly ChangedArea changes = new();
    private DrawList last = new();
    private DrawList next = new();
    private SKSurface? surface;
    private CanvasFrame frame;

    /// <summary>In rows from the top, four bytes each, their colours multiplied by their opacity.</summary>
    public byte[] Pixels { get; private set; } = [];

    public SKImageInfo Info { get; private set; }

    /// <summary>Brings the picture up to date.</summary>
    /// <param name="canvases">What is drawn.</param>
    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="world">What lies below the tree, if there is anything.</param>
    /// <returns>The part of it that changed; empty when nothing did.</returns>
    public SKRectI Draw(CanvasTree canvases, int width, int height, SKImage? world = null)
    {
        canvases.Renderer.World = world;
        var now = canvases.Frame.FitInto(new Vector2(width, height));
        canvases.Reader.Read(canvases.All, now, next);
        changes.Clear();
        if (surface is null || now != frame)
        {
            frame = now;
            MakeSurface(width, height);
            changes.Add(Info.Rect);
        }
        else
        {
            next.Compare(last, changes);
        }

        foreach (var part in changes)
            canvases.Renderer.Draw(next, frame, surface!.Canvas, part);
        (last, next) = (next, last);
        return changes.Bounds;
    }

    public SKImage Copy() => surface!.Snapshot();

    private unsafe void MakeSurface(int width, int height)
    {
        surface?.Dispose();
        Info = new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        // Memory that does not move, for others read it while it is drawn into.
        Pixels = GC.AllocateArray<byte>(Info.BytesSize, pinned: true);
        surface = SKSurface.Create(Info, (IntPtr)Unsafe.AsPointer(ref Pixels[0]), Info.RowBytes);
    }

    public void Dispose() => surface?.Dispose();
}
