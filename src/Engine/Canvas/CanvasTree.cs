using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>All canvases of the run: layout, drawing, hit tests.</summary>
internal sealed class CanvasTree
{
    public void Layout() { }

    /// <summary>Draws all canvases as they stand, whatever the target is.</summary>
    public void Draw(SKCanvas target, int width, int height) { }
}
