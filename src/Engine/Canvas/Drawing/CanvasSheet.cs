using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>The picture of the 2D tree, kept from frame to frame: only what differs from the last frame is drawn.</summary>
/// <remarks>
/// A frame begins here. The <see cref="CanvasReader"/> goes through the tree and lists what is visible in a
/// <see cref="DrawList"/>. Where that differs from the last frame's, the <see cref="CanvasRenderer"/> draws again: it first
/// makes the images that are missing, then a <see cref="CanvasPen"/> on each core draws step by step.
/// A <see cref="Graphic"/> paints itself only once, on a <see cref="CanvasPainter"/>; its <see cref="Print"/> keeps the
/// result, both as strokes and as an image.
/// </remarks>
internal sealed class CanvasSheet : IDisposable
{
    private readonly ChangedArea differences = new();
    private readonly ChangedArea changed = new();
    private DrawList last = new();
    private DrawList next = new();
    private CanvasFrame frame;
    private bool isBlank;

    public PixelSheet Picture { get; private set; } = new(1, 1);

    /// <summary>Whether the frame that was read covers the world completely.</summary>
    public bool HidesWorld => next.HidesWorld;

    /// <summary>Brings the picture up to date.</summary>
    /// <returns>What changed; valid until the next call.</returns>
    public ChangedArea Draw(CanvasTree canvases, int width, int height)
    {
        Read(canvases, width, height);
        return Draw(canvases);
    }

    /// <summary>Finds out what there is to draw; <see cref="Draw(CanvasTree, SKImage?)"/> then draws it.</summary>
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
        isBlank = true;
    }

    /// <param name="world">The world below the tree, upside down; only needed when a backdrop looks at it.</param>
    /// <returns>What changed; valid until the next call.</returns>
    public ChangedArea Draw(CanvasTree canvases, SKImage? world = null)
    {
        changed.Clear();
        if (isBlank)
            changed.Add(Picture.Info.Rect);
        isBlank = false;
        ReadOnlySpan<DrawStep> drawn = last.Steps;
        for (var i = 0; canvases.Backdrops.Count > 0 && i < next.Steps.Length; i++)
        {
            if (next.Steps[i].Subject is not Backdrop still || !still.Wants(frame.Whole.ToSkia()))
                continue;
            // Draw only what lies below the backdrop first: then the picture is its still.
            var below = next.StepsBefore(i);
            Draw(canvases.Renderer, drawn, below);
            drawn = below;
            still.Take(Picture, world, frame);
        }

        Draw(canvases.Renderer, drawn, next.Steps);
        (last, next) = (next, last);
        return changed;
    }

    /// <summary>Draws what differs between two states of the picture.</summary>
    private void Draw(CanvasRenderer renderer, ReadOnlySpan<DrawStep> before, Span<DrawStep> now)
    {
        differences.Clear();
        DrawList.Compare(before, now, differences);
        foreach (var part in differences)
            renderer.Draw(next, now.Length, Picture, part);
        changed.Add(differences);
    }

    public void Dispose() => Picture.Dispose();
}
