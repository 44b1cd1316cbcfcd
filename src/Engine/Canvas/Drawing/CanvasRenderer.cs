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
    private (DrawList List, int Count) job;

    public CanvasRenderer(ImageStore images) => (this.images, drawStripe) = (images, DrawStripe);

    /// <summary>Draws a part of a picture anew.</summary>
    /// <param name="list">What is drawn.</param>
    /// <param name="count">How many of its steps.</param>
    /// <param name="sheet">Where to.</param>
    /// <param name="part">In pixels.</param>
    public void Draw(DrawList list, int count, PixelSheet sheet, SKRectI part)
    {
        foreach (ref var step in list.Steps[..count])
        {
            if (step.Subject is Graphic graphic && step.Bounds.IntersectsWith(part) && graphic.Prepare(step.Placing, images) is { } plan)
                plans.Add(plan);
        }

        if (plans.Count > 0)
            MakeImages();
        job = (list, count);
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
        pens[core].Draw(job.List.Steps[..job.Count], canvas, stripe);
}
