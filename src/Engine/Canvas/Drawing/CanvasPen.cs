using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>Draws steps on a canvas. Each core has its own pen, so that they share nothing but the pixels.</summary>
internal sealed class CanvasPen
{
    private readonly TintPaint tint = new();
    private readonly SKPaint layerPaint = new();
    private SKCanvas? target;

    public SKCanvas Target => target!;

    /// <summary>The paint for a finished drawing, or null to draw it unchanged.</summary>
    public SKPaint? Tint(Color color) => tint.For(color);

    /// <summary>Clears a part of the canvas, given in pixels, and draws it again.</summary>
    public void Draw(ReadOnlySpan<DrawStep> steps, SKCanvas canvas, SKRectI part)
    {
        target = canvas;
        var depth = canvas.Save();
        try
        {
            canvas.ClipRect(part);
            canvas.Clear();
            foreach (ref readonly var step in steps)
            {
                // The end of a layer or clip has the same bounds as its beginning, so they stay balanced.
                if (step.Bounds.IntersectsWith(part))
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
