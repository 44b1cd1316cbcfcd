using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// A still of the screen as it was drawn below this element, blurred. Like glass, it shows what lies behind it
/// wherever it moves.
/// </summary>
public sealed class Backdrop : Graphic
{
    /// <summary>In pixels. With less blur, the reduced picture would show its pixels when it is enlarged.</summary>
    private const float LeastBlur = 4;

    private SKImage? still;

    /// <summary>The next still, blurred on another thread while the panel above is being built.</summary>
    private Task<SKImage>? coming;

    private SKRect stillPlace;
    private bool isWanted;

    /// <summary>In units of the canvas.</summary>
    public float Blur
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Capture();
        }
    } = 18;

    /// <summary>Takes a new still with the next frame, even while this is faded out.</summary>
    public void Capture()
    {
        isWanted = true;
        Redraw();
    }

    protected override void Paint(Painter painter) { }

    protected override void OnEnabled() => Runtime.Current.Canvases.Backdrops.Add(this);

    protected override void OnDisabled() => Runtime.Current.Canvases.Backdrops.Remove(this);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        TakeOver();
        still?.Dispose();
    }

    /// <summary>Whether it needs a new still.</summary>
    /// <param name="whole">The picture that it is drawn into.</param>
    internal bool Wants(SKRect whole) => isWanted || (still is null && coming is null) || stillPlace != whole;

    internal override bool IsOpaqueIn(SKRect whole) => !Wants(whole);

    internal override SKRect BoundsIn(Vector2 size) => new(0, 0, size.X, size.Y);

    /// <param name="tree">The 2D tree below this.</param>
    /// <param name="world">What lies below the tree, upside down, if there is anything.</param>
    /// <param name="frame">How the canvas lies in both.</param>
    internal void Take(PixelSheet tree, SKImage? world, in CanvasFrame frame)
    {
        TakeOver();
        isWanted = false;
        stillPlace = frame.Whole.ToSkia();
        // Blurring a smaller picture looks the same and is many times faster.
        var blur = Blur * frame.Scale;
        var reduction = Math.Clamp(blur / LeastBlur, 1, 5);
        var small = Reduce(tree, world, reduction);
        coming = Task.Run(() => Soften(small, blur / reduction));
    }

    internal override PrintPlan? Prepare(in Placing placing, ImageStore images)
    {
        if (placing.Tint.A > 0)
            TakeOver();
        return null;
    }

    internal override void Draw(in Placing placing, CanvasPen pen)
    {
        if (placing.Tint.A <= 0)
            return;
        pen.Target.Save();
        pen.Target.SetMatrix(placing.ToPixels.ToSkia());
        pen.Target.ClipRect(new SKRect(0, 0, placing.Size.X, placing.Size.Y), antialias: true);
        pen.Target.ResetMatrix();
        pen.Target.DrawImage(still, (SKRect)stillPlace.ToPixels(), new SKSamplingOptions(SKFilterMode.Linear), pen.Tint(placing.Tint));
        pen.Target.Restore();
    }

    private void TakeOver()
    {
        if (coming is null)
            return;
        still?.Dispose();
        still = coming.Result;
        coming = null;
    }

    private static SKImage Reduce(PixelSheet tree, SKImage? world, float reduction)
    {
        var info = tree.Info.WithSize(Math.Max(1, (int)(tree.Info.Width / reduction)), Math.Max(1, (int)(tree.Info.Height / reduction)));
        using var reduced = SKSurface.Create(info);
        using var above = tree.Look();
        var (canvas, sampling) = (reduced.Canvas, new SKSamplingOptions(SKFilterMode.Linear));
        if (world is not null)
        {
            canvas.Save();
            canvas.Scale(1, -1, 0, info.Height / 2f);
            canvas.DrawImage(world, info.Rect, sampling);
            canvas.Restore();
        }

        canvas.DrawImage(above, info.Rect, sampling);
        return reduced.Snapshot();
    }

    /// <param name="sharp">Disposed afterwards.</param>
    /// <param name="blur">In its pixels.</param>
    private static SKImage Soften(SKImage sharp, float blur)
    {
        using var _ = sharp;
        using var softening = SKImageFilter.CreateBlur(blur, blur, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { ImageFilter = softening };
        using var soft = SKSurface.Create(sharp.Info);
        soft.Canvas.DrawImage(sharp, 0, 0, SKSamplingOptions.Default, paint);
        return soft.Snapshot();
    }
}
