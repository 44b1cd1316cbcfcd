using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>Draws what was written down of the tree.</summary>
internal sealed class CanvasRenderer(ImageStore images)
{
    private static readonly SKSamplingOptions Between = new(SKFilterMode.Linear);
    private static readonly SKSamplingOptions Shrunken = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly TintPaint tint = new();
    private readonly SKPaint layerPaint = new();
    private readonly List<PrintPlan> missing = [];
    private DrawList list = new();
    private SKCanvas? target;

    /// <summary>The step that is being drawn.</summary>
    private int at;

    public ImageStore Images => images;

    public SKCanvas Target => target!;

    /// <summary>All that the canvases take of the picture, in pixels.</summary>
    public SKRect Whole { get; private set; }

    /// <summary>In pixels; what is larger is mostly out of sight, and not worth keeping.</summary>
    public float LargestImage { get; private set; }

    /// <summary>What lies below the tree, for those who look behind themselves.</summary>
    public SKImage? World { get; set; }

    /// <summary>Draws a part of a picture anew.</summary>
    public void Draw(DrawList steps, CanvasFrame frame, SKCanvas canvas, SKRectI part)
    {
        list = steps;
        Whole = frame.Pixels.ToSkia();
        LargestImage = Math.Max(4 * Whole.Width * Whole.Height, 1 << 16);
        MakePixels(part);
        canvas.Save();
        canvas.ClipRect(part);
        canvas.Clear();
        canvas.Restore();
        DrawSteps(canvas, part, steps.Steps.Length);
    }

    /// <summary>A picture of all that lies below the graphic that is being drawn.</summary>
    public SKImage LookBehind()
    {
        var place = Whole.ToPixels();
        using var surface = SKSurface.Create(new SKImageInfo(place.Right, place.Bottom, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        if (World is not null)
            surface.Canvas.DrawImage(World, 0, 0, SKSamplingOptions.Default);
        var (outside, here) = (target, at);
        DrawSteps(surface.Canvas, place, here);
        (target, at) = (outside, here);
        return surface.Snapshot(place);
    }

    /// <summary>The paint for a finished drawing, or null when it is drawn as it is.</summary>
    public SKPaint? Tint(Color color) => tint.For(color);

    /// <summary>Where something very small will stand when it has grown, as things do when they appear.</summary>
    public Matrix3x2 AtLeastFullSize(in Matrix3x2 place)
    {
        var unit = images.Unit;
        return MathF.Abs(place.GetDeterminant()) < unit * unit * 0.25f ? new Matrix3x2(unit, 0, 0, -unit, 0, 0) : place;
    }

    /// <summary>How to read pixels that fall between those of the target, or are much smaller there.</summary>
    public static SKSamplingOptions Soften(in Matrix3x2 matrix) =>
        MathF.Abs(matrix.GetDeterminant()) < 0.4f ? Shrunken : Between;

    /// <summary>A new screen needs many at once: then all cores draw them.</summary>
    private void MakePixels(SKRectI part)
    {
        missing.Clear();
        foreach (ref var step in list.Steps)
        {
            if (step.Subject is Graphic graphic && step.Bounds.IntersectsWith(part) && graphic.MissingPixels(this) is { } plan)
                missing.Add(plan);
        }

        if (missing.Count > 0)
            MakeMissing();
    }

    private void MakeMissing()
    {
        var pixels = new SKImage[missing.Count];
        Parallel.For(0, missing.Count, i => pixels[i] = missing[i].Draw());
        for (var i = 0; i < pixels.Length; i++)
            missing[i].Print.Take(missing[i], pixels[i], images);
    }

    private void DrawSteps(SKCanvas canvas, SKRectI part, int count)
    {
        target = canvas;
        var depth = canvas.Save();
        try
        {
            canvas.ClipRect(part);
            canvas.ClipRect(Whole);
            for (at = 0; at < count; at++)
            {
                ref var step = ref list.Steps[at];
                if (step.Subject is null || step.Kind is StepKind.Clip || step.Bounds.IntersectsWith(part))
                    Draw(step);
            }
        }
        finally
        {
            canvas.RestoreToCount(depth);
            target = null;
        }
    }

    private void Draw(in DrawStep step)
    {
        switch (step)
        {
            case { Kind: StepKind.Graphic, Subject: Graphic graphic }:
                graphic.Draw(step.Placing, this);
                break;
            case { Kind: StepKind.Hole, Subject: Hole hole }:
                hole.Cut(step.Placing, Target);
                break;
            case { Kind: StepKind.Layer }:
                BeginLayer(step.Bounds, step.Placing.Tint.A, SKBlendMode.SrcOver);
                break;
            case { Kind: StepKind.Stencil }:
                BeginLayer(step.Bounds, 1, SKBlendMode.DstIn);
                break;
            case { Kind: StepKind.Clip }:
                BeginClip(step.Placing, step.Subject as Outline);
                break;
            case { Kind: StepKind.End }:
                Target.Restore();
                break;
        }
    }

    private void BeginLayer(SKRectI bounds, float opacity, SKBlendMode mode)
    {
        layerPaint.ColorF = new SKColorF(0, 0, 0, opacity);
        layerPaint.BlendMode = mode;
        Target.ResetMatrix();
        Target.SaveLayer(bounds, layerPaint);
    }

    private void BeginClip(in Placing placing, Outline? outline)
    {
        Target.Save();
        Target.SetMatrix(placing.ToPixels.ToSkia());
        if (outline is null || outline.Track.IsRect)
            Target.ClipRect(new SKRect(0, 0, placing.Size.X, placing.Size.Y), antialias: placing.ToPixels.M12 != 0);
        else
            Target.ClipPath(outline.Track, antialias: true);
    }
}
