using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// A still of the screen as it was drawn below this element, blurred. Like glass, it shows what lies behind it
/// wherever it moves.
/// </summary>
public sealed class Backdrop : Graphic
{
    /// <summary>The picture that is blurred is smaller by this: nobody can tell, and it costs a sixteenth.</summary>
    private const int Reduction = 4;

    private SKImage? still;

    /// <summary>The next still. It is blurred beside the game while the panel over it is built.</summary>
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

    /// <summary>Takes the still again when the next frame is drawn, also while this is still faded out.</summary>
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
        TakeOver();
        still?.Dispose();
    }

    /// <summary>Whether it will look behind itself when it is drawn in a picture whose canvases lie here.</summary>
    internal bool Wants(SKRect whole) => isWanted || (still is null && coming is null) || stillPlace != whole;

    /// <summary>Whether nothing that is drawn before it can be seen any more.</summary>
    internal bool Hides(SKRect whole, in Placing placing)
    {
        var place = new SKRect(0, 0, placing.Size.X, placing.Size.Y).MapBy(placing.ToPixels);
        place.Inflate(0.01f, 0.01f);
        return placing.ToPixels.M12 == 0 && place.Contains(whole) && !Wants(whole);
    }

    internal override SKRect BoundsIn(Vector2 size) => new(0, 0, size.X, size.Y);

    internal override PrintPlan? MissingPixels(CanvasRenderer renderer) => null;

    internal override void Draw(in Placing placing, CanvasRenderer renderer)
    {
        if (Wants(renderer.Whole))
            TakeStill(renderer);
        if (placing.Tint.A <= 0)
            return;
        TakeOver();
        var target = renderer.Target;
        target.Save();
        target.SetMatrix(placing.ToPixels.ToSkia());
        target.ClipRect(new SKRect(0, 0, placing.Size.X, placing.Size.Y), antialias: true);
        target.ResetMatrix();
        target.DrawImage(still, stillPlace.Location, SKSamplingOptions.Default, renderer.Tint(placing.Tint));
        target.Restore();
    }

    private void TakeStill(CanvasRenderer renderer)
    {
        isWanted = false;
        TakeOver();
        stillPlace = renderer.Whole;
        var (sharp, blur) = (renderer.LookBehind(), Blur * renderer.Images.Unit);
        coming = Task.Run(() => Soften(sharp, blur));
    }

    private void TakeOver()
    {
        if (coming is null)
            return;
        still?.Dispose();
        still = coming.Result;
        coming = null;
    }

    /// <param name="sharp">Of the size that is wanted back. It is not needed afterwards.</param>
    /// <param name="blur">In pixels.</param>
    private static SKImage Soften(SKImage sharp, float blur)
    {
        var large = sharp.Info.Rect;
        var small = new SKRectI(0, 0, Math.Max(1, large.Width / Reduction), Math.Max(1, large.Height / Reduction));
        using var softening = SKImageFilter.CreateBlur(blur / Reduction, blur / Reduction, SKShaderTileMode.Clamp);
        using var soften = new SKPaint { ImageFilter = softening };

        using var original = sharp;
        using var reduced = Stretch(sharp, small, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), null);
        using var soft = Stretch(reduced, small, SKSamplingOptions.Default, soften);
        return Stretch(soft, large, new SKSamplingOptions(SKFilterMode.Linear), null);
    }

    private static SKImage Stretch(SKImage image, SKRectI place, SKSamplingOptions sampling, SKPaint? paint)
    {
        using var surface = SKSurface.Create(new SKImageInfo(place.Width, place.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        surface.Canvas.DrawImage(image, place, sampling, paint);
        return surface.Snapshot();
    }
}
