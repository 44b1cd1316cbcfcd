/*
 * Makes the missing images of a whole screen together, in the middle of drawing it. PrepareMany
 * loads the pictures, lets CollectMissing walk the tree for plans, draws these in parallel and
 * then hands each image to its print, one after the other. Visible and toPixels are widened to the
 * whole picture meanwhile and put back at the end, so that drawing can go on.
 */
using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

internal sealed partial class CanvasRenderer
{
    /// <summary>When a frame misses the pixels of more graphics than this, a new screen has opened.</summary>
    private const int FewMissed = 8;

    private IReadOnlyList<Canvas> canvases = [];
    private Matrix3x2 wholeToPixels;
    private int missed;

    /// <summary>Called for each graphic without pixels: once there are many, all cores make them together.</summary>
    public void PrepareMany()
    {
        // Only the call that brings the count to exactly 8 goes on; the seven before it and those
        // after it return here.
        if (++missed != FewMissed)
            return;
        var (seen, pixelsHere) = (Visible, toPixels);
        (Visible, toPixels) = (Whole, wholeToPixels);
        var sprites = new List<Picture>();
        foreach (var canvas in canvases)
            canvas.Element.Collect(sprites, includeInactive: false);
        Parallel.ForEach(sprites, static picture => picture.Load());

        var plans = new List<PrintPlan>();
        foreach (var canvas in canvases)
            CollectMissing(canvas.Element, plans);
        var pixels = new SKImage[plans.Count];
        // Each worker writes only its own index, so no lock is needed and images stay matched to
        // plans.
        Parallel.For(0, plans.Count, i => pixels[i] = plans[i].Draw());
        for (var i = 0; i < pixels.Length; i++)
            plans[i].Print.Take(plans[i], pixels[i], this);
        (Visible, toPixels) = (seen, pixelsHere);
    }

    private void CollectMissing(Element element, List<PrintPlan> plans)
    {
        if (!element.Active || element.IsDestroyed)
            return;
        foreach (var component in element.Components)
        {
            if (component is Graphic { IsRunning: true, Color.A: > 0, Fade: > 0 } graphic && graphic.MissingPrint(this) is { } plan)
                plans.Add(plan);
        }

        foreach (var child in element.Children)
        {
            if (child is not Element below)
                continue;
            var outside = EnterScrolled(element, below);
            CollectMissing(below, plans);
            toPixels = outside;
        }
    }
}
