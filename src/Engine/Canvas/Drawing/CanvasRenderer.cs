using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>Draws elements and everything below them on one target.</summary>
internal sealed class CanvasRenderer
{
    private const int MostTints = 256;

    /// <summary>When a frame misses the pixels of more graphics than this, a new screen has opened.</summary>
    private const int FewMissed = 8;

    private static readonly SKSamplingOptions Between = new(SKFilterMode.Linear);
    private static readonly SKSamplingOptions Shrunken = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly Dictionary<Color, SKColorFilter> tints = [];
    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly SKPaint layerPaint = new();
    private SKCanvas? target;
    private Matrix3x2 toPixels;
    private int covers;
    private IReadOnlyList<Canvas> canvases = [];
    private int missed;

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
        Begin(canvas, frame, backdrops);
        for (var i = 0; i < all.Count; i++)
            Draw(all[i].Element, 1);
        Target.Restore();
        target = null;
    }

    private void Begin(SKCanvas canvas, CanvasFrame frame, List<Backdrop> backdrops)
    {
        target = canvas;
        toPixels = frame.ToPixels;
        Unit = frame.Scale;
        Whole = Visible = frame.Pixels.ToSkia();
        LargestImage = Math.Max(4 * Whole.Width * Whole.Height, 1 << 16);
        Images.BeginFrame();
        missed = 0;
        covers = 0;
        foreach (var backdrop in backdrops)
            covers += backdrop.HidesAll(this) ? 1 : 0;
        canvas.Save();
        canvas.ClipRect(Whole);
    }

    /// <summary>Called for each graphic without pixels: once there are many, all cores make them together.</summary>
    public void PrepareMany()
    {
        if (++missed != FewMissed)
            return;
        var sprites = new List<Picture>();
        foreach (var canvas in canvases)
            canvas.Element.Collect(sprites, includeInactive: false);
        Parallel.ForEach(sprites, static picture => picture.Load());

        var plans = new List<PrintPlan>();
        foreach (var canvas in canvases)
            CollectMissing(canvas.Element, plans);
        var pixels = new SKImage[plans.Count];
        Parallel.For(0, plans.Count, i => pixels[i] = plans[i].Draw());
        for (var i = 0; i < pixels.Length; i++)
            plans[i].Print.Take(plans[i], pixels[i], this);
    }

    private void CollectMissing(Element element, List<PrintPlan> plans)
    {
        if (!element.Active || element.IsDestroyed)
            return;
        foreach (var component in element.Components)
        {
            if (component is Graphic { IsRunning: true, Color.A: > 0, Fade: > 0 } graphic && graphic.MissingPrint(this) is { } plan)
                plans.Add(plan);
        }

        foreach (var child in element.Children)
        {
            if (child is not Element below)
                continue;
            var outside = EnterScrolled(element, below);
            CollectMissing(below, plans);
            toPixels = outside;
        }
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
    public SKPaint? Tint(Color color, float opacity)
    {
        var tint = TintOf(color);
        if (tint is null && opacity >= 1)
            return null;
        paint.ColorF = new SKColorF(1, 1, 1, opacity);
        paint.ColorFilter = tint;
        return paint;
    }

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
        if (graphic.Holes is not { Count: > 0 } holes)
        {
            graphic.Draw(placing, this);
            return;
        }

        BeginLayer(graphic.BoundsFor(placing.Size, this).MapBy(placing.ToPixels), 1);
        graphic.Draw(placing, this);
        paint.ColorF = new SKColorF(0, 0, 0, 1);
        paint.ColorFilter = null;
        foreach (var hole in holes)
            hole.Cut(Target, toPixels, paint);
        Target.Restore();
    }

    /// <summary>From units counted from the lower left corner of the element.</summary>
    public Matrix3x2 PlaceOf(Element element)
    {
        var rect = element.Rect;
        return Matrix3x2.CreateTranslation(rect.Left, rect.Bottom) * element.ToCanvas * toPixels;
    }

    private void DrawMasked(Element element, float opacity)
    {
        var (size, place, outside) = (element.Rect.Size, PlaceOf(element), Visible);
        var bounds = new SKRect(0, 0, size.X, size.Y).MapBy(place);
        bounds.Intersect(outside);
        if (bounds.IsEmpty)
            return;
        Target.Save();
        Visible = bounds;
        var graphic = element.Get<Graphic>() is { IsRunning: true } running ? running : null;
        var outline = graphic?.OutlineFor(size);
        if (graphic is null || outline is not null)
        {
            Target.SetMatrix(place.ToSkia());
            if (outline is null || outline.Track.IsRect)
                Target.ClipRect(new SKRect(0, 0, size.X, size.Y), antialias: place.M12 != 0);
            else
                Target.ClipPath(outline.Track, antialias: true);
            DrawChildren(element, opacity);
        }
        else
        {
            // Without an outline, what the graphic leaves open is taken away from what was drawn below.
            Target.ResetMatrix();
            Target.ClipRect(bounds);
            Target.SaveLayer(bounds, null);
            DrawChildren(element, opacity);
            layerPaint.ColorF = new SKColorF(0, 0, 0, 1);
            layerPaint.BlendMode = SKBlendMode.DstIn;
            Target.ResetMatrix();
            Target.SaveLayer(bounds, layerPaint);
            graphic.Draw(new Placing(size, place, 1), this);
            Target.Restore();
            Target.Restore();
        }

        Visible = outside;
        Target.Restore();
    }

    /// <summary>Begins a layer when there is more than one graphic to fade; one alone can do it by itself.</summary>
    private bool BeginFade(Element element, float opacity)
    {
        var bounds = SKRect.Empty;
        if (Survey(element, ref bounds) < 2)
            return false;
        BeginLayer(bounds, opacity);
        return true;
    }

    private void BeginLayer(SKRect bounds, float opacity)
    {
        bounds.Intersect(Visible);
        layerPaint.BlendMode = SKBlendMode.SrcOver;
        layerPaint.ColorF = new SKColorF(0, 0, 0, opacity);
        Target.ResetMatrix();
        Target.SaveLayer(bounds, layerPaint);
    }

    /// <summary>Counts what is seen here and below, and finds where.</summary>
    private int Survey(Element element, ref SKRect bounds)
    {
        if (!element.Active || element.IsDestroyed)
            return 0;
        var count = 0;
        foreach (var component in element.Components)
        {
            if (component is not Graphic { IsRunning: true, Color.A: > 0, Fade: > 0 } graphic)
                continue;
            var place = graphic.BoundsFor(element.Rect.Size, this).MapBy(PlaceOf(element));
            if (!Shows(place))
                continue;
            count++;
            bounds = bounds.IsEmpty ? place : SKRect.Union(bounds, place);
        }

        foreach (var child in element.Children)
        {
            if (child is Element below)
                count += Survey(below, ref bounds);
        }

        return count;
    }

    private SKColorFilter? TintOf(Color color)
    {
        color = color.At(1);
        if (color == Color.White)
            return null;
        if (tints.TryGetValue(color, out var tint))
            return tint;
        if (tints.Count == MostTints)
        {
            foreach (var old in tints.Values)
                old.Dispose();
            tints.Clear();
        }

        return tints[color] = SKColorFilter.CreateBlendMode(color.ToSkia8(), SKBlendMode.Modulate);
    }
}
