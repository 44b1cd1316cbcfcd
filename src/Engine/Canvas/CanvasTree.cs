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

    /// <summary>For what is only looked at, so that the game's own chance does not hang on it.</summary>
    public Random Sparks { get; } = new(1);

    /// <summary>Those that are switched on.</summary>
    public List<Backdrop> Backdrops { get; } = [];

    /// <summary>Whether the next drawing needs to know what lies below the canvases.</summary>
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
            // Measured once a frame, so that nothing shifts between two looks at it.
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
