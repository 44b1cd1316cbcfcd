using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// What a graphic painted, kept twice: as strokes, which are sharp at every size, and as the pixels that they gave where
/// it stood, which are quick to draw. While it stays there, or moves by whole pixels, the pixels are put back as they
/// are; while it moves otherwise they follow softly.
/// </summary>
internal sealed class Print
{
    /// <summary>Enlarged more than this, pixels show.</summary>
    private const float MostEnlarged = 1.3f;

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
    private SKPoint corner;
    private Matrix3x2 made;
    private float madeUnit;

    private Matrix3x2 place;
    private Sharpness sharpness;
    private bool drawsStrokes;

    /// <summary>How to draw in this frame, decided by what changed since the last one.</summary>
    private enum Sharpness
    {
        /// <summary>From the pixels, as they are.</summary>
        Soft,
        /// <summary>From new pixels, made where it rests now.</summary>
        Renewed,
        /// <summary>From the strokes, for it will have changed again in the next frame.</summary>
        Strokes,
    }

    /// <summary>Rises whenever something else is to be seen.</summary>
    public int Edition { get; private set; }

    /// <summary>What was painted does not hold any more.</summary>
    public void Forget()
    {
        Edition = Changes.Next();
        if (strokes is null)
            return;
        strokes.Dispose();
        strokes = null;
        GiveUpImage();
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

    /// <summary>Takes note of where it stands in this frame.</summary>
    public int Settle(in Placing placing, ImageStore images)
    {
        var way = LongestWay(place, placing.ToPixels);
        place = placing.ToPixels;
        image?.LastUse = images.Frame;
        sharpness = Sharpness.Soft;
        if (isRepainted)
        {
            // Changes in every frame, perhaps: pixels are only worth keeping when they serve twice.
            isRepainted = false;
            sharpness = Sharpness.Strokes;
        }
        else if (way < Slow && IsThere(images) && !IsMadeFor(place, out _))
        {
            if (way > 0 && Area < Small && images.MayDrawStrokes())
            {
                sharpness = Sharpness.Strokes;
            }
            else if (way == 0 && images.MayRenew())
            {
                sharpness = Sharpness.Renewed;
                Edition = Changes.Next();
            }
        }

        return Edition;
    }

    /// <summary>What has to be done before it can be drawn, if anything.</summary>
    public PrintPlan? Prepare(Graphic graphic, CanvasRenderer renderer)
    {
        drawsStrokes = graphic.Effect is null && (sharpness is Sharpness.Strokes || Area > renderer.LargestImage);
        if (drawsStrokes)
            return null;
        if (!IsThere(renderer.Images) || (sharpness is Sharpness.Renewed && !IsMadeFor(place, out _)))
            return Plan(place, renderer);
        // What grows will not stop here.
        return IsTooSmall ? Plan(renderer.AtLeastFullSize(place), renderer) : null;
    }

    public void Take(PrintPlan plan, SKImage pixels, ImageStore images)
    {
        GiveUpImage();
        image = images.Add(pixels);
        (made, madeUnit, corner) = (plan.Place, images.Unit, plan.Bounds.Location);
    }

    public void Draw(Graphic graphic, in Placing placing, CanvasPen pen)
    {
        var paint = pen.Tint(placing.Tint);
        if (drawsStrokes)
        {
            pen.Target.SetMatrix(place.ToSkia());
            pen.Target.DrawPicture(strokes, paint);
            return;
        }

        if (graphic.Effect is { } effect && DrawThrough(effect, placing.Size, pen.Target, paint))
            return;
        var isExact = IsMadeFor(place, out var shift);
        var matrix = isExact ? Matrix3x2.CreateTranslation(shift) : Inverse(made) * place;
        pen.Target.SetMatrix(matrix.ToSkia());
        pen.Target.DrawImage(image!.Pixels!, corner, isExact ? SKSamplingOptions.Default : Soften(matrix), paint);
    }

    /// <summary>How to read pixels that fall between those of the target, or are much smaller there.</summary>
    private static SKSamplingOptions Soften(in Matrix3x2 matrix) =>
        new(SKFilterMode.Linear, MathF.Abs(matrix.GetDeterminant()) < 0.4f ? SKMipmapMode.Linear : SKMipmapMode.None);

    private bool DrawThrough(Effect effect, Vector2 size, SKCanvas target, SKPaint? tint)
    {
        var toElement = Matrix3x2.CreateTranslation(corner.X, corner.Y) * Inverse(made);
        using var drawing = image!.Pixels!.ToShader(SKShaderTileMode.Decal, SKShaderTileMode.Decal, new SKSamplingOptions(SKFilterMode.Linear), toElement.ToSkia());
        using var shader = effect.Build(drawing, size);
        if (shader is null)
            return false;
        using var paint = tint?.Clone() ?? new SKPaint();
        paint.Shader = shader;
        target.SetMatrix(place.ToSkia());
        target.DrawRect(bounds, paint);
        return true;
    }

    /// <summary>In pixels.</summary>
    private float Area => bounds.Width * bounds.Height * MathF.Abs(place.GetDeterminant());

    /// <summary>In another window or picture, everything is drawn anew.</summary>
    private bool IsThere(ImageStore images) => image?.Pixels is not null && madeUnit == images.Unit;

    /// <summary>Whether the pixels fit as they are, but for some whole pixels to the side.</summary>
    private bool IsMadeFor(in Matrix3x2 place, out Vector2 shift)
    {
        var way = place.Translation - made.Translation;
        shift = new Vector2(MathF.Round(way.X), MathF.Round(way.Y));
        return place.M11 == made.M11 && place.M12 == made.M12 && place.M21 == made.M21 && place.M22 == made.M22
            && Vector2.DistanceSquared(way, shift) < 0.0004f;
    }

    private bool IsTooSmall =>
        MathF.Abs(place.GetDeterminant()) > MathF.Abs(made.GetDeterminant()) * MostEnlarged * MostEnlarged;

    /// <summary>How far the corner went that went farthest.</summary>
    private float LongestWay(in Matrix3x2 from, in Matrix3x2 to)
    {
        if (from == to)
            return 0;
        var way = to - from;
        var farthest = 0f;
        foreach (var point in (ReadOnlySpan<Vector2>)[new(bounds.Left, bounds.Top), new(bounds.Right, bounds.Top), new(bounds.Left, bounds.Bottom), new(bounds.Right, bounds.Bottom)])
            farthest = Math.Max(farthest, Vector2.Transform(point, way).Length());
        return farthest;
    }

    private PrintPlan Plan(in Matrix3x2 place, CanvasRenderer renderer)
    {
        var pixels = bounds.MapBy(place).ToPixels();
        // A rim of empty pixels lets the edges fade out softly between pixels. What fills the screen shows no edges.
        if (!((SKRect)pixels).Contains(renderer.Whole))
            pixels.Inflate(1, 1);
        return new PrintPlan(this, strokes!, place, pixels);
    }

    private void GiveUpImage()
    {
        image?.Drop();
        image = null;
    }

    private static Matrix3x2 Inverse(in Matrix3x2 matrix) => Matrix3x2.Invert(matrix, out var inverse) ? inverse : default;
}
