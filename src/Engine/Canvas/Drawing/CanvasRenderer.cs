using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>Draws what the <see cref="CanvasReader"/> has listed.</summary>
internal sealed class CanvasRenderer
{
    private readonly ImageStore images;
    private readonly CanvasPen[] pens = [.. Enumerable.Range(0, Environment.ProcessorCount).Select(static _ => new CanvasPen())];
    private readonly List<PrintPlan> plans = [];

    /// <summary>Kept, so that no frame allocates it.</summary>
    private readonly Action<SKCanvas, SKRectI, int> drawStripe;

    /// <summary>What all cores are drawing.</summary>
    private (DrawList List, int Count) job;

    public CanvasRenderer(ImageStore images) => (this.images, drawStripe) = (images, DrawStripe);

    /// <summary>Draws a part of the picture again.</summary>
    /// <param name="count">How many steps of the list are drawn.</param>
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

    /// <summary>On all cores, because a new screen needs many at once.</summary>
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
