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
    private SKRect stillPlace;
    private bool isWanted = true;

    /// <summary>In units of the canvas.</summary>
    public float Blur
    {
        get;
        set
        {
            isWanted |= field != value;
            field = value;
        }
    } = 18;

    /// <summary>Takes the still again when the next frame is drawn, also while this is still faded out.</summary>
    public void Capture() => isWanted = true;

    protected override void Paint(Painter painter) { }

    protected override void OnEnabled() => Runtime.Current.Canvases.Backdrops.Add(this);

    protected override void OnDisabled() => Runtime.Current.Canvases.Backdrops.Remove(this);

    protected override void OnDestroyed() => still?.Dispose();

    /// <summary>Whether it will look at what lies behind when it is drawn in this place.</summary>
    internal bool Wants(SKRect place) => isWanted || still is null || stillPlace != place;

    /// <summary>Nothing that is drawn before it can be seen any more.</summary>
    internal bool HidesAll(CanvasRenderer renderer)
    {
        if (Wants(renderer.Whole) || Fade * Color.A < 1 || Owner.GetInParents<Canvas>() is not { IsRunning: true })
            return false;
        for (SceneObject? at = Owner; at is not null; at = at.Parent)
        {
            if (at.Get<Group>() is { IsRunning: true, Opacity: < 1 } || at.Get<Mask>() is { IsRunning: true })
                return false;
        }

        var rect = Element.Rect;
        var place = new SKRect(0, 0, rect.Width, rect.Height).MapBy(renderer.PlaceOf(Element));
        place.Inflate(0.01f, 0.01f);
        return place.Contains(renderer.Whole);
    }

    /// <summary>Looks at what the target shows so far.</summary>
    internal void TakeStill(CanvasRenderer renderer)
    {
        if (!Wants(renderer.Whole) || renderer.Target.Surface is not { } screen)
            return;
        isWanted = false;
        still?.Dispose();
        stillPlace = renderer.Whole;
        var place = SKRectI.Round(stillPlace);
        using var sharp = screen.Snapshot(place);
        still = BlurImage(sharp, renderer);
    }

    internal override PrintPlan? MissingPrint(CanvasRenderer renderer) => null;

    internal override SKRect BoundsFor(System.Numerics.Vector2 size, CanvasRenderer renderer) => new(0, 0, size.X, size.Y);

    internal override void Draw(in Placing placing, CanvasRenderer renderer)
    {
        if (still is null)
            return;
        var target = renderer.Target;
        target.Save();
        target.SetMatrix(placing.ToPixels.ToSkia());
        target.ClipRect(new SKRect(0, 0, placing.Size.X, placing.Size.Y), antialias: true);
        target.ResetMatrix();
        target.DrawImage(still, stillPlace.Location, SKSamplingOptions.Default, renderer.Tint(Color, placing.Opacity));
        target.Restore();
    }

    private SKImage BlurImage(SKImage sharp, CanvasRenderer renderer)
    {
        var large = sharp.Info.Rect;
        var small = new SKRectI(0, 0, Math.Max(1, large.Width / Reduction), Math.Max(1, large.Height / Reduction));
        var sigma = Blur * renderer.Unit / Reduction;
        using var softening = SKImageFilter.CreateBlur(sigma, sigma, SKShaderTileMode.Clamp);
        using var soften = new SKPaint { ImageFilter = softening };

        using var reduced = Stretch(sharp, small, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), null);
        using var soft = Stretch(reduced, small, SKSamplingOptions.Default, soften);
        return Stretch(soft, large, new SKSamplingOptions(SKCubicResampler.Mitchell), null);

        SKImage Stretch(SKImage image, SKRectI place, SKSamplingOptions sampling, SKPaint? paint)
        {
            using var surface = renderer.CreateSurface(place.Width, place.Height);
            surface.Canvas.DrawImage(image, place, sampling, paint);
            return surface.Snapshot();
        }
    }
}
