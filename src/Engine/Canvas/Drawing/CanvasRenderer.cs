using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>Draws elements and everything below them on one target.</summary>
internal sealed partial class CanvasRenderer
{
    private static readonly SKSamplingOptions Between = new(SKFilterMode.Linear);
    private static readonly SKSamplingOptions Shrunken = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly TintPaint tint = new();
    private SKCanvas? target;
    private Matrix3x2 toPixels;
    private int covers;

    public ImageStore Images { get; } = new();

    public CanvasPainter Painter { get; } = new();

    public SKCanvas Target => target!;

    /// <summary>Pixels to a unit of the canvas.</summary>
    public float Unit { get; private set; }

    /// <summary>All that the canvases take of the target, in pixels.</summary>
    public SKRect Whole { get; private set; }

    /// <summary>The part of it that masks leave, in pixels.</summary>
    public SKRect Visible { get; private set; }

    /// <summary>In pixels; what is larger is mostly out of sight, and drawn directly.</summary>
    public float LargestImage { get; private set; }

    public void Draw(IReadOnlyList<Canvas> all, SKCanvas canvas, CanvasFrame frame, List<Backdrop> backdrops)
    {
        canvases = all;
        wholeToPixels = frame.ToPixels;
        missed = 0;
        var depth = canvas.Save();
        try
        {
            Begin(canvas, frame, backdrops);
            for (var i = 0; i < all.Count; i++)
                Draw(all[i].Element, 1);
        }
        finally
        {
            canvas.RestoreToCount(depth);
            target = null;
        }
    }

    private void Begin(SKCanvas canvas, CanvasFrame frame, List<Backdrop> backdrops)
    {
        target = canvas;
        toPixels = frame.ToPixels;
        Unit = frame.Scale;
        Whole = Visible = frame.Pixels.ToSkia();
        LargestImage = Math.Max(4 * Whole.Width * Whole.Height, 1 << 16);
        Images.BeginFrame();
        covers = 0;
        foreach (var backdrop in backdrops)
            covers += backdrop.HidesAll(this) ? 1 : 0;
        canvas.ClipRect(Whole);
    }

    private void Draw(Element element, float opacity)
    {
        if (!element.Active || element.IsDestroyed)
            return;
        var fadesAsOne = false;
        if (element.Get<Group>() is { IsRunning: true, Opacity: < 1 } group)
        {
            if (group.Opacity <= 0 || covers > 0)
                return;
            fadesAsOne = BeginFade(element, group.Opacity);
            if (!fadesAsOne)
                opacity *= group.Opacity;
        }

        var mask = element.Get<Mask>() is { IsRunning: true } running ? running : null;
        foreach (var component in element.Components)
        {
            if (component is Graphic { IsRunning: true } graphic && mask is not { ShowsGraphic: false })
                Draw(graphic, opacity);
        }

        if (mask is not null)
            DrawMasked(element, opacity);
        else
            DrawChildren(element, opacity);
        if (fadesAsOne)
            Target.Restore();
    }

    /// <summary>A surface beside the target, where the target's own pixels are: on the graphics card or not.</summary>
    public SKSurface CreateSurface(int width, int height)
    {
        var info = new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        return Target.Context is { } card ? SKSurface.Create(card, budgeted: true, info) : SKSurface.Create(info);
    }

    public bool Shows(SKRect bounds) => bounds.IntersectsWith(Visible);

    /// <summary>The paint for a finished drawing, or null when it is drawn as it is.</summary>
    public SKPaint? Tint(Color color, float opacity) => tint.For(color, opacity);

    /// <summary>Where something very small will stand when it has grown, as things do when they appear.</summary>
    public Matrix3x2 AtLeastFullSize(in Matrix3x2 place) =>
        MathF.Abs(place.GetDeterminant()) < Unit * Unit * 0.25f ? new Matrix3x2(Unit, 0, 0, -Unit, 0, 0) : place;

    /// <summary>How to read pixels that fall between those of the target, or are much smaller there.</summary>
    public static SKSamplingOptions Soften(in Matrix3x2 matrix) =>
        MathF.Abs(matrix.GetDeterminant()) < 0.4f ? Shrunken : Between;

    private void DrawChildren(Element element, float opacity)
    {
        foreach (var child in element.Children)
        {
            if (child is not Element below)
                continue;
            var outside = EnterScrolled(element, below);
            Draw(below, opacity);
            toPixels = outside;
        }
    }

    /// <summary>Lets what is scrolled go by whole pixels, so that text stays sharp on its way. Gives what holds outside.</summary>
    private Matrix3x2 EnterScrolled(Element view, Element content)
    {
        var outside = toPixels;
        if (view.Get<ScrollView>()?.Content == content)
        {
            var place = (content.ToCanvas * toPixels).Translation;
            toPixels *= Matrix3x2.CreateTranslation(MathF.Round(place.X) - place.X, MathF.Round(place.Y) - place.Y);
        }

        return outside;
    }

    private void Draw(Graphic graphic, float opacity)
    {
        // Nobody would see what lies below the last still that fills the screen.
        if (covers > 0 && (graphic is not Backdrop still || !still.HidesAll(this) || --covers > 0))
            return;
        var element = graphic.Element;
        var placing = new Placing(element.Rect.Size, PlaceOf(element), opacity * graphic.Fade * graphic.Color.A);
        (graphic as Backdrop)?.TakeStill(this);
        if (placing.Opacity <= 0)
            return;
        if (graphic.Holes is { Count: > 0 } holes)
            DrawWithHoles(graphic, placing, holes);
        else
            graphic.Draw(placing, this);
    }

    /// <summary>From units counted from the lower left corner of the element.</summary>
    public Matrix3x2 PlaceOf(Element element)
    {
        var rect = element.Rect;
        return Matrix3x2.CreateTranslation(rect.Left, rect.Bottom) * element.ToCanvas * toPixels;
    }
}
