/*
 * Draws onto Target where several drawings have to act as one: a group that fades, a graphic with
 * holes, children under a mask. Apart from masks that a clip can express, this goes through a Skia
 * layer, which is blended into the picture by its Restore. DrawWithHoles and DrawMasked close what
 * they open, but after BeginFade returns true the layer is still open and needs a Restore.
 */
using SkiaSharp;

namespace Nimbara.Engine;

internal sealed partial class CanvasRenderer
{
    private readonly SKPaint layerPaint = new();
    private readonly SKPaint holePaint = new() { IsAntialias = true };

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
        // The bounds are in pixels already. As the reset comes before the save, the later Restore
        // leads back to the identity matrix, not to the one set before.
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
            // The first place replaces the empty bounds, because a union with them would reach to
            // the origin: 100 to 200 would become 0 to 200.
            bounds = bounds.IsEmpty ? place : SKRect.Union(bounds, place);
        }

        foreach (var child in element.Children)
        {
            if (child is Element below)
                count += Survey(below, ref bounds);
        }

        return count;
    }

    private void DrawWithHoles(Graphic graphic, in Placing placing, List<Hole> holes)
    {
        BeginLayer(graphic.BoundsFor(placing.Size, this).MapBy(placing.ToPixels), 1);
        graphic.Draw(placing, this);
        foreach (var hole in holes)
            hole.Cut(Target, toPixels, holePaint);
        Target.Restore();
    }

    private void DrawMasked(Element element, float opacity)
    {
        var (size, place, outside) = (element.Rect.Size, PlaceOf(element), Visible);
        var bounds = new SKRect(0, 0, size.X, size.Y).MapBy(place);
        bounds.Intersect(outside);
        // Leaves before the Save, so there is nothing to restore.
        if (bounds.IsEmpty)
            return;
        Target.Save();
        Visible = bounds;
        var graphic = element.Get<Graphic>() is { IsRunning: true } running ? running : null;
        var outline = graphic?.OutlineFor(size);
        if (graphic is null || outline is not null)
        {
            Target.SetMatrix(place.ToSkia());
            // Only a turned or skewed rectangle has slanted edges that need smoothing.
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
            // Set only now, because fades and holes among the children use the same paint.
            layerPaint.ColorF = new SKColorF(0, 0, 0, 1);
            layerPaint.BlendMode = SKBlendMode.DstIn;
            Target.ResetMatrix();
            Target.SaveLayer(bounds, layerPaint);
            graphic.Draw(new Placing(size, place, 1), this);
            // Multiplies the children by the graphic's alpha, so 0.8 under 0.5 leaves 0.4. The
            // next Restore puts the result into the picture, and the last one lifts the clip.
            Target.Restore();
            Target.Restore();
        }

        Visible = outside;
        Target.Restore();
    }
}
