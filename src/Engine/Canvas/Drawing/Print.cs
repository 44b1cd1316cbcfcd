using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// What a graphic painted, kept in two forms: as strokes, which are sharp at every size, and as an image, which is quick
/// to draw. While the graphic rests or moves by whole pixels, the image is copied as it is; otherwise it is interpolated.
/// </summary>
internal sealed class Print
{
    /// <summary>In pixels per frame. Nobody sees whether anything faster is sharp.</summary>
    private const float Slow = 1;

    /// <summary>In pixels. Drawing the strokes of anything larger in every frame takes too long.</summary>
    private const float Small = 1 << 15;

    /// <summary>When an image is enlarged more than this, its pixels show.</summary>
    private const float MostEnlarged = 1.3f;

    /// <summary>The same for something small that the player has time to look at.</summary>
    private const float MostEnlargedSlowly = 1.05f;

    private SKPicture? strokes;
    private SKRect bounds;
    private Vector2 paintedSize;
    private bool wasPainted;
    private bool isRepainted;

    private StoredImage? image;
    private Matrix3x2 place;
    private Source source;

    /// <summary>What the graphic is drawn from in this frame.</summary>
    private enum Source
    {
        Image,
        /// <summary>A new image, made for the place where it rests now.</summary>
        NewImage,
        Strokes,
    }

    /// <summary>Rises whenever it looks different.</summary>
    public int Edition { get; private set; }

    /// <summary>Drops what was painted, because the graphic would paint something else now.</summary>
    public void Forget()
    {
        Edition = Editions.Next();
        strokes?.Dispose();
        strokes = null;
        image?.Drop();
    }

    /// <summary>The bounds of the drawing at this size, in units of the element. Paints it if necessary.</summary>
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

    /// <summary>Decides how it is drawn at its place in this frame.</summary>
    public void Settle(in Placing placing, ImageStore images)
    {
        var way = LongestWay(place, placing.ToPixels);
        var isResized = MathF.Abs(placing.ToPixels.GetDeterminant() / place.GetDeterminant() - 1) > 0.001f;
        place = placing.ToPixels;
        image?.LastUse = images.Frame;
        source = Source.Image;
        var area = bounds.Width * bounds.Height * MathF.Abs(place.GetDeterminant());
        if (isRepainted || area > images.LargestImage)
        {
            // It may be repainted in every frame, and an image only pays off when it is used twice.
            source = Source.Strokes;
        }
        else if (way < Slow && image?.Pixels is not null && !image.FitsAt(place, out _))
        {
            if (way > 0 && area < Small && !isResized)
            {
                if (images.MayDrawStrokes())
                    source = Source.Strokes;
            }
            // Something that keeps swelling and shrinking soon has an image of its largest size, which serves for all others.
            else if ((way == 0 || (area < Small && image.EnlargementAt(place) > MostEnlargedSlowly)) && images.MayRenew())
            {
                source = Source.NewImage;
                Edition = Editions.Next();
            }
        }

        isRepainted = false;
    }

    /// <summary>The image that has to be made before drawing, if any.</summary>
    public PrintPlan? Prepare(Graphic graphic, ImageStore images)
    {
        if (source is Source.Strokes && graphic.Effect is null)
            return null;
        if (image?.Pixels is null || (source is Source.NewImage && !image.FitsAt(place, out _)))
            return Plan(place, images);
        return image.EnlargementAt(place) > MostEnlarged ? Plan(Grown(images.Unit), images) : null;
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

    /// <summary>How far the fastest corner has moved.</summary>
    private float LongestWay(in Matrix3x2 from, in Matrix3x2 to)
    {
        if (from == to)
            return 0;
        var (way, farthest) = (to - from, 0f);
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(bounds.Left, bounds.Top), new(bounds.Right, bounds.Top), new(bounds.Left, bounds.Bottom), new(bounds.Right, bounds.Bottom)])
            farthest = Math.Max(farthest, Vector2.Transform(corner, way).Length());
        return farthest;
    }

    /// <summary>Something tiny is usually growing, so its image is made for the size that it will soon have.</summary>
    private Matrix3x2 Grown(float unit) =>
        MathF.Abs(place.GetDeterminant()) < unit * unit * 0.25f ? new Matrix3x2(unit, 0, 0, -unit, 0, 0) : place;

    private PrintPlan Plan(in Matrix3x2 there, ImageStore images)
    {
        var pixels = bounds.MapBy(there).ToPixels();
        // A rim of empty pixels keeps the edges smooth when the image is interpolated. What fills the screen shows no edges.
        if (!((SKRect)pixels).Contains(images.Whole))
            pixels.Inflate(1, 1);
        return new PrintPlan(this, strokes!, there, pixels);
    }
}
