using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>The pixels that have to be drawn again: a few rectangles that do not overlap.</summary>
internal sealed class ChangedArea
{
    /// <summary>With more, going through the steps for each costs more than the pixels that are saved.</summary>
    private const int MostParts = 12;

    private readonly List<SKRectI> parts = [];

    /// <summary>The rectangle round them all.</summary>
    public SKRectI Bounds { get; private set; }

    public List<SKRectI>.Enumerator GetEnumerator() => parts.GetEnumerator();

    public void Clear()
    {
        parts.Clear();
        Bounds = SKRectI.Empty;
    }

    public void Add(SKRectI part)
    {
        if (part.IsEmpty)
            return;
        Bounds = Bounds.With(part);
        for (var i = parts.Count - 1; i >= 0; i--)
        {
            if (parts.Count < MostParts && !parts[i].IntersectsWith(part))
                continue;
            part = part.With(parts[i]);
            parts.RemoveAt(i);
            // Grown, it may reach those that it passed.
            i = parts.Count;
        }

        parts.Add(part);
    }
}
