using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// What a graphic painted, and the pixels that it gave where it stood. While it stays there, or moves by whole pixels,
/// they are put back as they are; while it moves otherwise they follow softly, and are made anew when it rests.
/// </summary>
internal sealed class Print
{
    private const float Far = 1e5f;

    /// <summary>Enlarged more than this, pixels show.</summary>
    private const float MostEnlarged = 1.3f;

    private SKPicture? strokes;
    private Vector2 paintedSize;
    private bool isRepainted;
    private StoredImage? image;
    private SKPoint corner;
    private Matrix3x2 made;
    private float madeUnit;
    private Matrix3x2 last;

    /// <summary>What was painted does not hold any more.</summary>
    public void Forget()
    {
        if (strokes is null)
            return;
        strokes.Dispose();
        strokes = null;
        isRepainted = true;
        if (image is not null)
            image.LastUse = 0;
        image = null;
    }

    /// <summary>What the graphic paints at this size, in its element's units.</summary>
    public SKPicture Strokes(Graphic graphic, Vector2 size, CanvasPainter painter)
    {
        if (strokes is not null && paintedSize == size)
            return strokes;
        Forget();
        paintedSize = size;
        using var recorder = new SKPictureRecorder();
        // With a tree of the strokes' places Skia finds their true bounds, which may lie outside of the element.
        painter.Begin(recorder.BeginRecording(new SKRect(-Far, -Far, Far, Far), useRTree: true), size);
        graphic.PaintOn(painter);
        painter.End();
        return strokes = recorder.EndRecording();
    }

    /// <summary>The pixels that the next drawing will miss, if any.</summary>
    public PrintPlan? Missing(Graphic graphic, Vector2 size, in Matrix3x2 place, CanvasRenderer renderer)
    {
        if (IsThere(renderer) || graphic.Effect is not null)
            return null;
        var strokes = Strokes(graphic, size, renderer.Painter);
        var bounds = strokes.CullRect.MapBy(place);
        return isRepainted || !renderer.Shows(bounds) || bounds.Width * bounds.Height > renderer.LargestImage
            ? null
            : Plan(strokes, renderer.AtLeastFullSize(place), renderer);
    }

    public void Take(PrintPlan plan, SKImage pixels, CanvasRenderer renderer)
    {
        if (image is not null)
            image.LastUse = 0;
        image = renderer.Images.Add(pixels);
        madeUnit = renderer.Unit;
        made = plan.Place;
        corner = plan.Bounds.Location;
    }

    public void Draw(Graphic graphic, in Placing placing, CanvasRenderer renderer)
    {
        if (placing.Size is not { X: > 0, Y: > 0 })
            return;
        var strokes = Strokes(graphic, placing.Size, renderer.Painter);
        var place = placing.ToPixels;
        var rests = place == last;
        last = place;
        var bounds = strokes.CullRect.MapBy(place);
        if (!renderer.Shows(bounds))
            return;

        var paint = renderer.Tint(graphic.TintsItself ? Color.White : graphic.Color, placing.Opacity);
        if (graphic.Effect is { } effect && DrawThrough(effect, strokes, placing, renderer, paint))
            return;
        if (isRepainted || bounds.Width * bounds.Height > renderer.LargestImage)
        {
            // Changes in every frame, perhaps: pixels are only worth keeping when they serve twice.
            isRepainted = false;
            renderer.Target.SetMatrix(place.ToSkia());
            renderer.Target.DrawPicture(strokes, paint);
            return;
        }

        if (!IsThere(renderer))
        {
            renderer.PrepareMany();
            if (!IsThere(renderer))
                Take(Plan(strokes, rests ? place : renderer.AtLeastFullSize(place), renderer), renderer);
        }

        var (shift, moves) = ShiftTo(place);
        if (moves && (IsTooSmallFor(place) || (rests && renderer.Images.MayRefine())))
        {
            Take(Plan(strokes, place, renderer), renderer);
            (shift, moves) = (Vector2.Zero, false);
        }

        image!.LastUse = renderer.Images.Frame;
        var matrix = moves ? Inverse(made) * place : Matrix3x2.CreateTranslation(shift);
        renderer.Target.SetMatrix(matrix.ToSkia());
        renderer.Target.DrawImage(image.Pixels!, corner, moves ? CanvasRenderer.Soften(matrix) : SKSamplingOptions.Default, paint);
    }

    private bool DrawThrough(Effect effect, SKPicture strokes, in Placing placing, CanvasRenderer renderer, SKPaint? tint)
    {
        if (!IsThere(renderer) || ShiftTo(placing.ToPixels).Moves)
            Take(Plan(strokes, placing.ToPixels, renderer), renderer);
        image!.LastUse = renderer.Images.Frame;
        var toElement = Matrix3x2.CreateTranslation(corner.X, corner.Y) * Inverse(made);
        using var drawing = image.Pixels!.ToShader(SKShaderTileMode.Decal, SKShaderTileMode.Decal, new SKSamplingOptions(SKFilterMode.Linear), toElement.ToSkia());
        using var shader = effect.Build(drawing, placing.Size);
        if (shader is null)
            return false;
        using var paint = tint?.Clone() ?? new SKPaint();
        paint.Shader = shader;
        renderer.Target.SetMatrix(placing.ToPixels.ToSkia());
        renderer.Target.DrawRect(strokes.CullRect, paint);
        return true;
    }

    /// <summary>In another window or picture, everything is drawn anew.</summary>
    private bool IsThere(CanvasRenderer renderer) => image?.Pixels is not null && madeUnit == renderer.Unit;

    /// <summary>The way from where the pixels were made, and whether it is more than whole pixels to the side.</summary>
    private (Vector2 Shift, bool Moves) ShiftTo(in Matrix3x2 place)
    {
        var shift = place.Translation - made.Translation;
        var whole = new Vector2(MathF.Round(shift.X), MathF.Round(shift.Y));
        var sameForm = place.M11 == made.M11 && place.M12 == made.M12 && place.M21 == made.M21 && place.M22 == made.M22;
        return (whole, !sameForm || Vector2.DistanceSquared(shift, whole) > 0.0004f);
    }

    private bool IsTooSmallFor(in Matrix3x2 place) =>
        MathF.Abs(place.GetDeterminant()) > MathF.Abs(made.GetDeterminant()) * MostEnlarged * MostEnlarged;

    private PrintPlan Plan(SKPicture strokes, in Matrix3x2 place, CanvasRenderer renderer)
    {
        var bounds = SKRectI.Ceiling(strokes.CullRect.MapBy(place), outwards: true);
        // A rim of empty pixels lets the edges fade out softly between pixels. What fills the screen shows no edges.
        if (!((SKRect)bounds).Contains(renderer.Whole))
            bounds.Inflate(1, 1);
        return new PrintPlan(this, strokes, place, bounds);
    }

    private void Take(PrintPlan plan, CanvasRenderer renderer) => Take(plan, plan.Draw(), renderer);

    private static Matrix3x2 Inverse(in Matrix3x2 matrix) => Matrix3x2.Invert(matrix, out var inverse) ? inverse : default;
}
