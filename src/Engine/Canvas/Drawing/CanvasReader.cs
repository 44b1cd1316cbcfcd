/*
 * Flattens the element tree into a DrawList, depth first, so that an element's own graphics come
 * before its children. Read sets toPixels, whole, visible and list, which the other methods then
 * share; a method that shifts toPixels or narrows visible puts it back, so that siblings start
 * from the same state. Layers, clips and stencils are written with Begin and End, which must nest,
 * as End may drop a pair or fold it into a single step.
 */
using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>Goes through the tree and lists what is visible in this frame.</summary>
internal sealed class CanvasReader(ImageStore images)
{
    private readonly List<Picture> unread = [];
    private DrawList list = new();
    private Matrix3x2 toPixels;

    /// <summary>The picture, and the part of it inside the current masks.</summary>
    private SKRect whole, visible;

    public void Read(IReadOnlyList<Canvas> canvases, CanvasFrame frame, DrawList into)
    {
        list = into;
        toPixels = frame.ToPixels;
        whole = visible = frame.Whole.ToSkia();
        images.BeginFrame(frame);
        WriteDown(canvases);
        if (unread.Count > 0)
        {
            // A new screen shows many pictures for the first time: read their files on all cores, then start over.
            Parallel.ForEach(unread, static picture => picture.Read());
            unread.Clear();
            WriteDown(canvases);
        }

        // Only now do we know what is not hidden by something above it.
        foreach (ref var step in list.Steps)
        {
            // The step is a ref into the list, so assigning it changes the list itself; nothing
            // may be added or removed while this loop runs.
            if (step.Subject is Graphic graphic)
                step = step with { Edition = graphic.Settle(step.Placing, images) };
        }
    }

    private void WriteDown(IReadOnlyList<Canvas> canvases)
    {
        list.Clear();
        for (var i = 0; i < canvases.Count; i++)
            Add(canvases[i].Element);
    }

    private void Add(Element element)
    {
        if (!element.Active || element.IsDestroyed)
            return;
        var opacity = element.Get<Group>() is { IsRunning: true } group ? group.Opacity : 1;
        if (opacity <= 0)
            return;
        if (opacity >= 1)
        {
            AddContent(element);
            return;
        }

        // Everything below fades as one.
        var layer = list.Begin(Layer(opacity));
        AddContent(element);
        // End drops an empty layer and folds one that holds a single graphic: opacity 0.5 around a
        // tint of alpha 0.8 leaves one step of alpha 0.4.
        list.End(layer);
    }

    private void AddContent(Element element)
    {
        var mask = element.Get<Mask>() is { IsRunning: true } running ? running : null;
        if (mask is not { ShowsGraphic: false })
        {
            foreach (var component in element.Components)
            {
                if (component is Graphic { IsRunning: true } graphic)
                    Add(graphic);
            }
        }

        if (mask is null)
            AddChildren(element);
        else
            AddMasked(element);
    }

    private void AddChildren(Element element)
    {
        var (outside, scroll) = (toPixels, element.Get<ScrollView>());
        foreach (var child in element.Children)
        {
            if (child is not Element below)
                continue;
            if (below == scroll?.Content)
            {
                // Scrolled content moves by whole pixels, so that its text stays sharp.
                var place = (below.ToCanvas * toPixels).Translation;
                // Multiplied from the right, the shift acts in pixels, after all other transforms:
                // at x = 10.3 it is -0.3, which puts the content at 10.
                toPixels *= Matrix3x2.CreateTranslation(MathF.Round(place.X) - place.X, MathF.Round(place.Y) - place.Y);
            }

            Add(below);
            toPixels = outside;
        }
    }

    private void AddMasked(Element element)
    {
        var (placing, outside) = (PlacingOf(element, Color.White), visible);
        // Nested masks can only narrow this further; PixelsOf then cuts the bounds of every step
        // below to it.
        visible.Intersect(new SKRect(0, 0, placing.Size.X, placing.Size.Y).MapBy(placing.ToPixels));
        if (!visible.IsEmpty)
        {
            var graphic = element.Get<Graphic>() is { IsRunning: true } running ? running : null;
            var outline = graphic?.OutlineFor(placing.Size);
            if (graphic is null || outline is not null)
            {
                var clip = list.Begin(new DrawStep(StepKind.Clip, visible.ToPixels(), outline, 0, placing));
                AddChildren(element);
                list.End(clip);
            }
            else
            {
                // The children get a layer of their own, because the stencil blends with DstIn and
                // would otherwise also erase what was drawn before this element.
                var layer = list.Begin(Layer(1));
                AddChildren(element);
                var stencil = list.Begin(new DrawStep(StepKind.Stencil, visible.ToPixels()));
                Add(graphic, placing);
                // End keeps a stencil even when it is empty: if the graphic added no step, the
                // children must vanish rather than show unmasked.
                list.End(stencil);
                list.End(layer);
            }
        }

        visible = outside;
    }

    private void Add(Graphic graphic)
    {
        var color = graphic.Color;
        var placing = PlacingOf(graphic.Element, (graphic.TintsItself ? Color.White : color).At(color.A * graphic.Fade));
        // Even a faded-out backdrop may need a new still.
        if (placing.Tint.A <= 0 && graphic is not Backdrop)
            return;
        if (graphic.RunsOn)
            placing = Widen(placing);
        if (graphic.Holes is not { Count: > 0 } holes)
        {
            Add(graphic, placing);
            return;
        }

        // The layer keeps the holes from cutting into what lies below the graphic. While it is
        // open, Cover does nothing, so a graphic with holes never discards the steps before it.
        var layer = list.Begin(Layer(1));
        Add(graphic, placing);
        foreach (var hole in holes)
        {
            var place = PlacingOf(hole.Element, Color.White);
            list.Add(new DrawStep(StepKind.Hole, PixelsOf(hole.BoundsIn(place.Size), place), hole, hole.Edition, place));
        }

        list.End(layer);
    }

    private void Add(Graphic graphic, in Placing placing)
    {
        if (graphic is Picture { IsUnread: true } picture)
        {
            // Checked before the file is asked for, so a picture outside the masks is not read.
            if (PixelsOf(picture.Reach(placing.Size), placing).IsEmpty)
                return;
            if (picture.NeedsFile)
            {
                unread.Add(picture);
                return;
            }
        }

        var bounds = PixelsOf(graphic.BoundsIn(placing.Size), placing);
        if (bounds.IsEmpty)
            return;
        // Must come before the graphic's own step is added, since Cover empties the list.
        if (graphic.Hides(whole, placing))
            list.Cover();
        // It changes no pixels, but still needs to know what lies below it.
        if (graphic is Backdrop && placing.Tint.A <= 0)
            bounds = SKRectI.Empty;
        list.Add(new DrawStep(StepKind.Graphic, bounds, graphic, 0, placing));
    }

    /// <summary>Extends it to the left and right edges of the picture.</summary>
    private Placing Widen(in Placing placing)
    {
        // With a picture 1920 wide from 0, a scale of 2 and an offset of 100, the width becomes
        // 960 and the shift -50, which lands at -50 * 2 + 100 = 0.
        var there = placing.ToPixels;
        return placing with
        {
            Size = placing.Size with { X = whole.Width / there.M11 },
            ToPixels = Matrix3x2.CreateTranslation((whole.Left - there.M31) / there.M11, 0) * there,
        };
    }

    /// <summary>
    /// The opacity travels as the alpha of the tint. The bounds are left empty so that End fills in
    /// the union of the steps inside.
    /// </summary>
    private static DrawStep Layer(float opacity) =>
        new(StepKind.Layer, SKRectI.Empty, null, 0, new Placing(default, default, Color.White.At(opacity)));

    private Placing PlacingOf(Element element, Color tint)
    {
        var rect = element.Rect;
        // Applied from left to right: from the rectangle's corner into the element, then to the
        // canvas, then to pixels.
        return new Placing(rect.Size, Matrix3x2.CreateTranslation(rect.Left, rect.Bottom) * element.ToCanvas * toPixels, tint);
    }

    /// <summary>The pixels that something may change, including a rim for antialiasing.</summary>
    private SKRectI PixelsOf(SKRect bounds, in Placing placing)
    {
        var touched = bounds.MapBy(placing.ToPixels);
        touched.Inflate(1, 1);
        return touched.IntersectsWith(visible) ? SKRect.Intersect(touched, visible).ToPixels() : SKRectI.Empty;
    }
}
