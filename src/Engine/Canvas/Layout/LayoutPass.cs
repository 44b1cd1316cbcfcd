namespace Nimbara.Engine;

/// <summary>
/// Sizes and places an element and everything below it as contents and layouts require. Skips what has not changed.
/// </summary>
internal static class LayoutPass
{
    public static void Run(Element top)
    {
        if (!IsDue(top))
            return;
        for (var axis = 0; axis < 2; axis++)
        {
            Fit(top, axis);
            Arrange(top, axis);
        }

        Finish(top);
    }

    private static bool IsDue(Element element) => element.NeedsLayout || element.NeedsLayoutBelow;

    /// <summary>From the inside out: elements that fit to their content take its length.</summary>
    private static void Fit(Element element, int axis)
    {
        foreach (var child in element.Children)
        {
            if (child is Element { Active: true, IsDestroyed: false } below && IsDue(below))
                Fit(below, axis);
        }

        if (LayoutOf(element) is { } layout && layout.Fits(axis))
            element.Fit(axis, layout.Need(axis));
        else if (element.Get<IMeasured>() is { } content && (axis == 0 ? content.FitsWidth : content.FitsHeight))
            element.Fit(axis, content.Measure(axis == 0 ? float.PositiveInfinity : element.Width)[axis]);
        else
            element.Fit(axis, float.NaN);
    }

    /// <summary>From the outside in: layouts distribute their space.</summary>
    private static void Arrange(Element element, int axis)
    {
        var layout = LayoutOf(element);
        layout?.Arrange(axis);
        foreach (var child in element.Children)
        {
            if (child is not Element { Active: true, IsDestroyed: false } below)
                continue;
            if (layout is null || below.IgnoresLayout)
                below.Release();
            if (IsDue(below))
                Arrange(below, axis);
        }
    }

    private static void Finish(Element element)
    {
        element.NeedsLayout = element.NeedsLayoutBelow = false;
        foreach (var child in element.Children)
        {
            // Inactive elements stay marked until they are activated.
            if (child is Element { Active: true, IsDestroyed: false } below && IsDue(below))
                Finish(below);
        }
    }

    private static Layout? LayoutOf(Element element) => element.Get<Layout>() is { Enabled: true } layout ? layout : null;
}
