using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// What a graphic painted, kept twice: as strokes, which are sharp at every size, and as the image that they gave where
/// it stood, which is quick to draw. While it stays there, or moves by whole pixels, the image is put back as it is;
/// while it moves otherwise, the image follows softly.
/// </summary>
internal sealed class Print
{
    /// <summary>In pixels a frame. What moves faster is not seen sharply anyway.</summary>
    private const float Slow = 1;

    /// <summary>In pixels: the strokes of anything larger take too long to be drawn in every frame.</summary>
    private const float Small = 1 << 15;

    private SKPicture? strokes;
    private SKRect bounds;
    private Vector2 paintedSize;
    private bool wasPainted;
    private bool isRepainted;

    private StoredImage? image;
    private Matrix3x2 place;
    private Source source;

    /// <summary>What it is drawn from in this frame.</summary>
    private enum Source
    {
        Image,
        /// <summary>An image that is made where it rests now.</summary>
        NewImage,
        Strokes,
    }

    /// <summary>Rises whenever something else is to be seen.</summary>
    public int Edition { get; private set; }

    /// <summary>What was painted does not hold any more.</summary>
    public void Forget()
    {
        Edition = Editions.Next();
        strokes?.Dispose();
        strokes = null;
        image?.Drop();
    }

    /// <summary>What the graphic touches at this size, in its element's units. Paints it when need be.</summary>
    public SKRect BoundsOf(Graphic graphic, Vector2 size)
    {
        if (strokes is not null && paintedSize == size)
            return bounds;
        Forget();
        strokes = CanvasPainter.Record(graphic, size);
        (bounds, paintedSize) = (strokes.CullRect, size);
        (isRepainted, wasPainted) = (wasPainted, true);
        return bounds;
    }

    /// <summary>Takes note of where it stands in this frame, and decides how it is drawn there.</summary>
    public void Settle(in Placing placing, ImageStore images)
    {
        var way = LongestWay(place, placing.ToPixels);
        place = placing.ToPixels;
        image?.LastUse = images.Frame;
        source = Source.Image;
        var area = bounds.Width * bounds.Height * MathF.Abs(place.GetDeterminant());
        if (isRepainted || area > images.LargestImage)
        {
            // Painted anew, it may be so in every frame, and images are only worth keeping when they serve twice.
            source = Source.Strokes;
        }
        else if (way < Slow && image?.Pixels is not null && !image.FitsAt(place, out _))
        {
            if (way > 0 && area < Small && images.MayDrawStrokes())
            {
                source = Source.Strokes;
            }
            else if (way == 0 && images.MayRenew())
            {
                source = Source.NewImage;
                Edition = Editions.Next();
            }
        }

        isRepainted = false;
    }

    /// <summary>The image that has to be made before it can be drawn, if any.</summary>
    public PrintPlan? Prepare(Graphic graphic, ImageStore images)
    {
        if (source is Source.Strokes && graphic.Effect is null)
            return null;
        if (image?.Pixels is null || (source is Source.NewImage && !image.FitsAt(place, out _)))
            return Plan(place, images);
        return image.IsTooSmallFor(place) ? Plan(Grown(images.Unit), images) : null;
    }

    public void Take(StoredImage made)
    {
        image?.Drop();
        image = made;
    }

    public void Draw(Graphic graphic, in Placing placing, CanvasPen pen)
    {
        var (target, paint) = (pen.Target, pen.Tint(placing.Tint));
        if (graphic.Effect is { } effect && DrawThrough(effect, placing.Size, target, paint))
            return;
        if (source is not Source.Strokes || graphic.Effect is not null)
        {
            image!.Draw(place, target, paint);
            return;
        }

        target.SetMatrix(place.ToSkia());
        target.DrawPicture(strokes, paint);
    }

    private bool DrawThrough(Effect effect, Vector2 size, SKCanvas target, SKPaint? tint)
    {
        using var drawing = image!.ToShader();
        using var shader = effect.Build(drawing, size);
        if (shader is null)
            return false;
        using var paint = tint?.Clone() ?? new SKPaint();
        paint.Shader = shader;
        target.SetMatrix(place.ToSkia());
        target.DrawRect(bounds, paint);
        return true;
    }

    /// <summary>How far the corner went that went farthest.</summary>
    private float LongestWay(in Matrix3x2 from, in Matrix3x2 to)
    {
        if (from == to)
            return 0;
        var (way, farthest) = (to - from, 0f);
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(bounds.Left, bounds.Top), new(bounds.Right, bounds.Top), new(bounds.Left, bounds.Bottom), new(bounds.Right, bounds.Bottom)])
            farthest = Math.Max(farthest, Vector2.Transform(corner, way).Length());
        return farthest;
    }

    /// <summary>Where it will stand soon, for what grows out of something very small will not stop here.</summary>
    private Matrix3x2 Grown(float unit) =>
        MathF.Abs(place.GetDeterminant()) < unit * unit * 0.25f ? new Matrix3x2(unit, 0, 0, -unit, 0, 0) : place;

    private PrintPlan Plan(in Matrix3x2 there, ImageStore images)
    {
        var pixels = bounds.MapBy(there).ToPixels();
        // A rim of empty pixels lets the edges fade out softly between pixels. What fills the screen shows no edges.
        if (!((SKRect)pixels).Contains(images.Whole))
            pixels.Inflate(1, 1);
        return new PrintPlan(this, strokes!, there, pixels);
    }
}
