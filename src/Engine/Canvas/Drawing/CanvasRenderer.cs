using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>Draws what was written down of the tree.</summary>
internal sealed class CanvasRenderer
{
    private readonly ImageStore images;
    private readonly CanvasPen[] pens = [.. Enumerable.Range(0, Environment.ProcessorCount).Select(static _ => new CanvasPen())];
    private readonly List<PrintPlan> plans = [];

    /// <summary>Kept, so that no frame has to make it.</summary>
    private readonly Action<SKCanvas, SKRectI, int> drawStripe;

    /// <summary>What all cores draw now.</summary>
    private (DrawList List, int Count, SKImage? Ground) job;

    public CanvasRenderer(ImageStore images) => (this.images, drawStripe) = (images, DrawStripe);

    /// <summary>Draws a part of a picture anew.</summary>
    /// <param name="list">What is drawn.</param>
    /// <param name="sheet">Where to.</param>
    /// <param name="part">In pixels.</param>
    /// <param name="world">What lies below the tree, for those who look behind themselves.</param>
    public void Draw(DrawList list, PixelSheet sheet, SKRectI part, SKImage? world)
    {
        for (var i = 0; i < list.Steps.Length; i++)
        {
            if (list.Steps[i].Subject is Backdrop still && still.Wants(images.Whole))
                still.Take(LookBehind(list, i, world), images);
        }

        Draw(list, list.Steps.Length, sheet, part, ground: null);
    }

    /// <summary>A picture of the world and the first steps.</summary>
    private SKImage LookBehind(DrawList list, int count, SKImage? world)
    {
        var place = images.Whole.ToPixels();
        using var sheet = new PixelSheet(place.Right, place.Bottom);
        Draw(list, count, sheet, place, world);
        using var all = sheet.Copy();
        return all.Subset(place);
    }

    private void Draw(DrawList list, int count, PixelSheet sheet, SKRectI part, SKImage? ground)
    {
        foreach (ref var step in list.Steps[..count])
        {
            if (step.Subject is Graphic graphic && step.Bounds.IntersectsWith(part) && graphic.Prepare(step.Placing, images) is { } plan)
                plans.Add(plan);
        }

        if (plans.Count > 0)
            MakeImages();
        job = (list, count, ground);
        sheet.Draw(part, drawStripe);
        job = default;
    }

    /// <summary>A new screen needs many at once: all cores make them.</summary>
    private void MakeImages()
    {
        var made = new StoredImage[plans.Count];
        Parallel.For(0, plans.Count, i => made[i] = plans[i].Draw());
        for (var i = 0; i < made.Length; i++)
            plans[i].Print.Take(images.Add(made[i]));
        plans.Clear();
    }

    private void DrawStripe(SKCanvas canvas, SKRectI stripe, int core) =>
        pens[core].Draw(job.List.Steps[..job.Count], canvas, stripe, job.Ground);
}
