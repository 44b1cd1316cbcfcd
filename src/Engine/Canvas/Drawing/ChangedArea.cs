using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>The pixels that have to be drawn again: a few rectangles that do not overlap.</summary>
internal sealed class ChangedArea
{
    /// <summary>With more, going through all steps for each part costs more than it saves.</summary>
    private const int MostParts = 12;

    private readonly List<SKRectI> parts = [];

    /// <summary>The rectangle around all parts.</summary>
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
            // It has grown and may now touch parts that were checked before.
            i = parts.Count;
        }

        parts.Add(part);
    }
}
