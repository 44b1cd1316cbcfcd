using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>The pixels that have to be drawn again: a few rectangles that do not overlap.</summary>
internal sealed class ChangedArea
{
    /// <summary>With more, going through all steps for each part costs more than it saves.</summary>
    private const int MostParts = 12;

    private readonly List<SKRectI> parts = [];

    public bool IsEmpty => parts.Count == 0;

    /// <summary>The number of pixels.</summary>
    public int Size
    {
        get
        {
            var size = 0;
            foreach (var part in parts)
                size += part.Width * part.Height;
            return size;
        }
    }

    public List<SKRectI>.Enumerator GetEnumerator() => parts.GetEnumerator();

    public void Clear() => parts.Clear();

    public void Add(SKRectI part)
    {
        if (part.IsEmpty)
            return;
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
