using System.Numerics;

namespace Nimbara.Engine;

/// <summary>All canvases of the run: layout, hit tests, and what draws them.</summary>
internal sealed class CanvasTree
{
    private readonly List<Canvas> canvases = [];
    private long measuredIn = -1;

    public CanvasTree()
    {
        var images = new ImageStore();
        (Reader, Renderer) = (new CanvasReader(images), new CanvasRenderer(images));
    }

    /// <summary>The lowest first.</summary>
    public IReadOnlyList<Canvas> All => canvases;

    public CanvasReader Reader { get; }

    public CanvasRenderer Renderer { get; }

    /// <summary>For visual effects only: they must not use up the numbers of <see cref="Chance"/>, which decide the game.</summary>
    public Random Sparks { get; } = new(1);

    /// <summary>The ones that are enabled.</summary>
    public List<Backdrop> Backdrops { get; } = [];

    /// <summary>Whether the next frame needs a picture of the world below the canvases.</summary>
    public bool LooksBehind
    {
        get
        {
            var place = Frame.Whole.ToSkia();
            foreach (var backdrop in Backdrops)
            {
                if (backdrop.Wants(place))
                    return true;
            }

            return false;
        }
    }

    /// <summary>How the canvas lies in the window.</summary>
    public CanvasFrame Frame
    {
        get
        {
            // Measured once a frame, so that a resize never takes effect halfway through it.
            if (measuredIn != Clock.Frame)
                (measuredIn, field) = (Clock.Frame, CanvasFrame.In(Runtime.Current.Services.Screen.Size));
            return field;
        }
    }

    public void Add(Canvas canvas)
    {
        canvases.Add(canvas);
        Sort();
    }

    public void Remove(Canvas canvas) => canvases.Remove(canvas);

    /// <summary>By order, and stable: canvases of the same order stay as they were added.</summary>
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

    /// <summary>What takes touches at a point of the screen, topmost first.</summary>
    public IReadOnlyList<Element> HitAll(Vector2 screenPoint)
    {
        var hits = new List<Element>();
        HitAll(screenPoint, hits);
        return hits;
    }

    public void HitAll(Vector2 screenPoint, List<Element> hits)
    {
        var point = Frame.FromScreen(screenPoint);
        for (var i = canvases.Count - 1; i >= 0; i--)
            HitTest.Collect(canvases[i].Element, point, hits);
    }
}
