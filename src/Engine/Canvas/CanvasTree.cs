using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>All canvases of the run: layout, drawing, hit tests.</summary>
internal sealed class CanvasTree
{
    private readonly List<Canvas> canvases = [];
    private readonly CanvasPainter painter = new();
    private readonly SKPaint paint = new();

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
        var frame = Frame.FitInto(new Vector2(width, height));
        target.Save();
        target.ClipRect(frame.Pixels.ToSkia());
        foreach (var canvas in canvases)
            Draw(target, canvas.Element, frame.ToPixels, 1);
        target.Restore();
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
            Hit(canvases[i].Element, screenPoint, hits);
    }

    private static void Hit(Element element, Vector2 screenPoint, List<Element> hits)
    {
        if (!element.Active || element.IsDestroyed || element.Get<Group>() is { IsRunning: true, BlocksTouches: false })
            return;
        for (var i = element.Children.Count - 1; i >= 0; i--)
        {
            if (element.Children[i] is Element below)
                Hit(below, screenPoint, hits);
        }

        if (TakesTouches(element) && element.Rect.Contains(Canvas.ToLocal(element, screenPoint)))
            hits.Add(element);
    }

    /// <summary>A control needs no mark on its graphic, and no graphic at all; but one that is switched off is not there to be hit.</summary>
    private static bool TakesTouches(Element element)
    {
        var isControl = element.Get<Control>() is { IsRunning: true };
        return element.Get<Graphic>() is { } graphic ? graphic.IsRunning && (graphic.TakesTouches || isControl) : isControl;
    }

    private void Draw(SKCanvas target, Element element, in Matrix3x2 toPixels, float opacity)
    {
        if (!element.Active || element.IsDestroyed)
            return;
        if (element.Get<Group>() is { IsRunning: true } group)
            opacity *= group.Opacity;
        var rect = element.Rect;
        var place = Matrix3x2.CreateTranslation(rect.Left, rect.Bottom) * element.ToCanvas * toPixels;
        foreach (var component in element.Components)
        {
            if (component is Graphic { IsRunning: true } graphic)
                Draw(target, graphic, rect.Size, place, opacity);
        }

        foreach (var child in element.Children)
        {
            if (child is Element below)
                Draw(target, below, toPixels, opacity);
        }
    }

    private void Draw(SKCanvas target, Graphic graphic, Vector2 size, in Matrix3x2 place, float opacity)
    {
        opacity *= graphic.Fade * graphic.Color.A;
        if (opacity <= 0 || size.X <= 0 || size.Y <= 0)
            return;
        var strokes = graphic.Strokes(size, painter);
        using var tint = graphic.TintsItself ? null : Tints.Create(graphic.Color, silhouette: false);
        paint.ColorF = new SKColorF(1, 1, 1, opacity);
        paint.ColorFilter = tint;
        target.SetMatrix(place.ToSkia());
        target.DrawPicture(strokes, opacity < 1 || tint is not null ? paint : null);
    }
}
