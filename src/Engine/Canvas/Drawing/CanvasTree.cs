using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>All canvases of the run: layout, drawing, hit tests.</summary>
internal sealed class CanvasTree
{
    private readonly List<Canvas> canvases = [];
    private readonly CanvasRenderer renderer = new();

    /// <summary>For what is only looked at, so that the game's own chance does not hang on it.</summary>
    public Random Sparks { get; } = new(1);

    /// <summary>Those that are switched on.</summary>
    public List<Backdrop> Backdrops { get; } = [];

    /// <summary>Whether the next drawing needs the world below it in the same picture.</summary>
    public bool LooksBehind
    {
        get
        {
            var place = Frame.Pixels.ToSkia();
            foreach (var backdrop in Backdrops)
            {
                if (backdrop.Wants(place))
                    return true;
            }

            return false;
        }
    }

    /// <summary>The window in pixels.</summary>
    public Vector2 ScreenSize => Runtime.Current.Services.Screen.Size;

    /// <summary>How the canvas lies in the window.</summary>
    public CanvasFrame Frame => CanvasFrame.In(ScreenSize);

    public void Add(Canvas canvas)
    {
        canvases.Add(canvas);
        Sort();
    }

    public void Remove(Canvas canvas) => canvases.Remove(canvas);

    /// <summary>Puts the higher ones last. Those of one order stay as they came.</summary>
    public void Sort()
    {
        for (var i = 1; i < canvases.Count; i++)
        {
            for (var at = i; at > 0 && canvases[at - 1].Order > canvases[at].Order; at--)
                (canvases[at - 1], canvases[at]) = (canvases[at], canvases[at - 1]);
        }
    }

    public void Layout()
    {
        foreach (var canvas in canvases)
        {
            canvas.FitToWindow();
            LayoutPass.Run(canvas.Element);
        }
    }

    /// <summary>Draws all canvases as they stand, whatever the target is.</summary>
    public void Draw(SKCanvas target, int width, int height)
    {
        Layout();
        renderer.Draw(canvases, target, Frame.FitInto(new Vector2(width, height)), Backdrops);
    }

    /// <summary>What takes touches at a point of the screen, topmost first.</summary>
    public IReadOnlyList<Element> HitAll(Vector2 screenPoint)
    {
        var hits = new List<Element>();
        HitAll(screenPoint, hits);
        return hits;
    }

    public void HitAll(Vector2 screenPoint, List<Element> hits)
    {
        for (var i = canvases.Count - 1; i >= 0; i--)
            HitTest.Collect(canvases[i].Element, screenPoint, hits);
    }
}
