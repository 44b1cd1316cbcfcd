using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Finds what takes touches at a point, given in units of the canvas.</summary>
internal static class HitTest
{
    /// <summary>Adds the hits at and below an element, topmost first.</summary>
    public static void Collect(Element element, Vector2 canvasPoint, List<Element> hits)
    {
        if (!element.Active || element.IsDestroyed)
            return;
        var (showsBelow, isControl, takesTouches) = (true, false, false);
        foreach (var component in element.Components)
        {
            if (!component.IsRunning)
                continue;
            switch (component)
            {
                case Group { BlocksTouches: false } or Group { Opacity: < Group.Faintest }:
                    return;
                case Mask mask:
                    showsBelow = element.TryLocate(canvasPoint, out var inside) && mask.Contains(inside);
                    break;
                case Control:
                    isControl = takesTouches = true;
                    break;
                case Graphic graphic:
                    takesTouches |= graphic.TakesTouches;
                    break;
            }
        }

        for (var i = element.Children.Count - 1; showsBelow && i >= 0; i--)
        {
            if (element.Children[i] is Element below)
                Collect(below, canvasPoint, hits);
        }

        // Checked last, because most elements take no touches. One that is scaled to nothing cannot be hit.
        if (takesTouches && element.TryLocate(canvasPoint, out var point) && IsHit(element, isControl, point, canvasPoint))
            hits.Add(element);
    }

    /// <summary>A control is hit even if its graphic takes no touches, or if it has none; but a disabled graphic cannot be hit.</summary>
    private static bool IsHit(Element element, bool isControl, Vector2 point, Vector2 canvasPoint)
    {
        var isBare = true;
        foreach (var component in element.Components)
        {
            if (component is not Graphic { IsDestroyed: false } graphic)
                continue;
            isBare = false;
            // A background that runs on to the edges of the window is touched there, too.
            var place = graphic.RunsOn ? point with { X = element.Rect.Center.X } : point;
            if (graphic.IsRunning && (graphic.TakesTouches || isControl) && graphic.Covers(place) && !IsOpen(graphic, canvasPoint))
                return true;
        }

        return isBare && isControl && element.Rect.Contains(point);
    }

    private static bool IsOpen(Graphic graphic, Vector2 canvasPoint)
    {
        if (graphic.Holes is not { } holes)
            return false;
        foreach (var hole in holes)
        {
            if (hole.Element.TryLocate(canvasPoint, out var point) && hole.IsOpenAt(point))
                return true;
        }

        return false;
    }
}
