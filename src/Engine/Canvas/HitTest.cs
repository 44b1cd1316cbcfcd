using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Finds what takes touches at a point of the screen.</summary>
internal static class HitTest
{
    /// <summary>Adds the hits at and below an element, topmost first.</summary>
    public static void Collect(Element element, Vector2 screenPoint, List<Element> hits)
    {
        if (!element.Active || element.IsDestroyed || element.Get<Group>() is { IsRunning: true, BlocksTouches: false })
            return;
        var point = Canvas.ToLocal(element, screenPoint);
        if (element.Get<Mask>() is not { IsRunning: true } mask || mask.Contains(point))
        {
            for (var i = element.Children.Count - 1; i >= 0; i--)
            {
                if (element.Children[i] is Element below)
                    Collect(below, screenPoint, hits);
            }
        }

        if (IsHit(element, point, screenPoint))
            hits.Add(element);
    }

    /// <summary>A control needs no mark on its graphic, and no graphic at all; but one that is switched off is not there to be hit.</summary>
    private static bool IsHit(Element element, Vector2 point, Vector2 screenPoint)
    {
        var isControl = element.Get<Control>() is { IsRunning: true };
        var isBare = true;
        foreach (var component in element.Components)
        {
            if (component is not Graphic { IsDestroyed: false } graphic)
                continue;
            isBare = false;
            if (graphic.IsRunning && (graphic.TakesTouches || isControl) && graphic.Covers(point) && !IsOpen(graphic, screenPoint))
                return true;
        }

        return isBare && isControl && element.Rect.Contains(point);
    }

    private static bool IsOpen(Graphic graphic, Vector2 screenPoint)
    {
        if (graphic.Holes is not { } holes)
            return false;
        foreach (var hole in holes)
        {
            if (hole.Contains(screenPoint))
                return true;
        }

        return false;
    }
}
