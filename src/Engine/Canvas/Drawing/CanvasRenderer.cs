using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>Draws what was written down of the tree.</summary>
internal sealed class CanvasRenderer
{
    private readonly CanvasPen[] pens = [.. Enumerable.Range(0, Environment.ProcessorCount).Select(static _ => new CanvasPen())];
    private readonly List<PrintPlan> plans = [];

    /// <summary>What all cores draw now.</summary>
    private (DrawList List, int Count, SKImage? Ground) job;

    /// <summary>Kept, so that no frame has to make it.</summary>
    private readonly Action<SKCanvas, SKRectI, int> drawStripe;

    public CanvasRenderer(ImageStore images) => (Images, drawStripe) = (images, DrawStripe);

    public ImageStore Images { get; }

    /// <summary>All that the canvases take of the picture, in pixels.</summary>
    public SKRect Whole { get; private set; }

    /// <summary>In pixels; what is larger is mostly out of sight, and not worth keeping.</summary>
    public float LargestImage { get; private set; }

    /// <summary>What lies below the tree, for those who look behind themselves.</summary>
    public SKImage? World { get; set; }

    /// <summary>Draws a part of a picture anew.</summary>
    public void Draw(DrawList list, CanvasFrame frame, PixelSheet sheet, SKRectI part)
    {
        Whole = frame.Pixels.ToSkia();
        LargestImage = Math.Max(4 * Whole.Width * Whole.Height, 1 << 16);
        for (var i = 0; i < list.Steps.Length; i++)
        {
            if (list.Steps[i].Subject is Backdrop still && still.Wants(Whole))
                still.Take(LookBehind(list, i), this);
        }

        Draw(list, list.Steps.Length, sheet, part, ground: null);
    }

    /// <summary>Where something very small will stand when it has grown, as things do when they appear.</summary>
    public Matrix3x2 AtLeastFullSize(in Matrix3x2 place)
    {
        var unit = Images.Unit;
        return MathF.Abs(place.GetDeterminant()) < unit * unit * 0.25f ? new Matrix3x2(unit, 0, 0, -unit, 0, 0) : place;
    }

    /// <summary>A picture of the world and the first steps.</summary>
    private SKImage LookBehind(DrawList list, int count)
    {
        var place = Whole.ToPixels();
        using var sheet = new PixelSheet(place.Right, place.Bottom);
        Draw(list, count, sheet, place, World);
        using var all = sheet.Copy();
        return all.Subset(place);
    }

    private void Draw(DrawList list, int count, PixelSheet sheet, SKRectI part, SKImage? ground)
    {
        // Nothing is drawn beside the canvases.
        part.Intersect(Whole.ToPixels());
        foreach (ref var step in list.Steps[..count])
        {
            if (step.Subject is Graphic graphic && step.Bounds.IntersectsWith(part) && graphic.Prepare(step.Placing, this) is { } plan)
                plans.Add(plan);
        }

        if (plans.Count > 0)
            MakePixels();
        job = (list, count, ground);
        sheet.Draw(part, drawStripe);
        job = default;
    }

    private void MakePixels()
    {
        var pixels = new SKImage[plans.Count];
        Parallel.For(0, plans.Count, i => pixels[i] = plans[i].Draw());
        for (var i = 0; i < pixels.Length; i++)
            plans[i].Print.Take(plans[i], pixels[i], Images);
        plans.Clear();
    }

    private void DrawStripe(SKCanvas canvas, SKRectI stripe, int core) =>
        pens[core].Draw(job.List.Steps[..job.Count], canvas, stripe, job.Ground);
}
