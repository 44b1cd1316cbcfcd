namespace Nimbara.Engine;

/// <summary>All canvases of the run: layout, drawing, hit tests.</summary>
internal sealed class CanvasTree
{
    public void Layout() { }
}
