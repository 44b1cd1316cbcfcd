using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>The picture of the 2D tree, kept from frame to frame. Only that is drawn in which a frame differs from the last one.</summary>
/// <remarks>
/// The road of a frame begins here. The <see cref="CanvasReader"/> goes through the tree and writes down what is seen, as
/// a <see cref="DrawList"/>. Where that differs from the last one, the <see cref="CanvasRenderer"/> draws it anew: first it
/// has the images made that are missing, then a <see cref="CanvasPen"/> for each core draws step by step.
/// A <see cref="Graphic"/> paints itself only once, on a <see cref="CanvasPainter"/>; its <see cref="Print"/> keeps what came
/// of it, as strokes and as an image.
/// </remarks>
internal sealed class CanvasSheet : IDisposable
{
    private readonly ChangedArea changes = new();
    private DrawList last = new();
    private DrawList next = new();
    private CanvasFrame frame;

    /// <summary>The part of the picture in which this frame differs, as far as that is known.</summary>
    private SKRectI changed;

    public PixelSheet Picture { get; private set; } = new(1, 1);

    /// <summary>Whether the frame that was read shows nothing of what lies below the tree.</summary>
    public bool HidesWorld => next.HidesWorld;

    /// <summary>Brings the picture up to date.</summary>
    /// <returns>The part of it that changed; empty when nothing did.</returns>
    public SKRectI Draw(CanvasTree canvases, int width, int height)
    {
        Read(canvases, width, height);
        return Draw(canvases);
    }

    /// <summary>Sees what there is to draw, which is left to <see cref="Draw(CanvasTree, SKImage?)"/>.</summary>
    /// <param name="canvases">What is drawn.</param>
    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    public void Read(CanvasTree canvases, int width, int height)
    {
        var now = canvases.Frame.FitInto(new Vector2(width, height));
        canvases.Reader.Read(canvases.All, now, next);
        if (now == frame)
            return;
        frame = now;
        Picture.Dispose();
        Picture = new PixelSheet(width, height);
        last.Clear();
        changed = Picture.Info.Rect;
    }

    /// <param name="canvases">What was read.</param>
    /// <param name="world">What lies below the tree, upside down, if there is anything and it is looked at.</param>
    /// <returns>The part of the picture that changed; empty when nothing did.</returns>
    public SKRectI Draw(CanvasTree canvases, SKImage? world = null)
    {
        ReadOnlySpan<DrawStep> drawn = last.Steps;
        for (var i = 0; canvases.Backdrops.Count > 0 && i < next.Steps.Length; i++)
        {
            if (next.Steps[i].Subject is not Backdrop still || !still.Wants(frame.Whole.ToSkia()))
                continue;
            // The picture is what lies behind the still, once it shows no more than what is drawn before that.
            var below = next.StepsBefore(i);
            changed = changed.With(Draw(canvases.Renderer, drawn, below));
            drawn = below;
            still.Take(Picture, world, frame);
        }

        var all = changed.With(Draw(canvases.Renderer, drawn, next.Steps));
        (last, next, changed) = (next, last, SKRectI.Empty);
        return all;
    }

    /// <summary>Draws what differs between two states of the picture.</summary>
    private SKRectI Draw(CanvasRenderer renderer, ReadOnlySpan<DrawStep> before, Span<DrawStep> now)
    {
        changes.Clear();
        DrawList.Compare(before, now, changes);
        foreach (var part in changes)
            renderer.Draw(next, now.Length, Picture, part);
        return changes.Bounds;
    }

    public void Dispose() => Picture.Dispose();
}
