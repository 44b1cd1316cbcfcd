using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>The pixels that have to be drawn again: a few rectangles.</summary>
internal sealed class ChangedArea
{
    /// <summary>With more, going through all steps for each part costs more than it saves.</summary>
    private const int MostParts = 32;

    private readonly List<SKRectI> parts = [];

    /// <summary>How far something has moved, in pixels.</summary>
    public float LongestWay { get; private set; }

    public bool IsEmpty => parts.Count == 0;

    /// <summary>The number of pixels.</summary>
    public int Size
    {
        get
        {
            var size = 0;
            foreach (var part in parts)
                size += SizeOf(part);
            return size;
        }
    }

    public List<SKRectI>.Enumerator GetEnumerator() => parts.GetEnumerator();

    public void Clear()
    {
        parts.Clear();
        LongestWay = 0;
    }

    public void Add(ChangedArea other)
    {
        foreach (var part in other)
            Add(part);
        AddWay(other.LongestWay);
    }

    public void AddWay(float way) => LongestWay = Math.Max(LongestWay, way);

    public void Add(SKRectI part)
    {
        if (part.IsEmpty)
            return;
        while (FindCompanion(part) is { } other)
        {
            part = part.With(parts[other]);
            parts.RemoveAt(other);
        }

        parts.Add(part);
    }

    /// <summary>The part that is best drawn together with this one, if any.</summary>
    private int? FindCompanion(SKRectI part)
    {
        var (nearest, least) = (0, int.MaxValue);
        for (var i = 0; i < parts.Count; i++)
        {
            var more = SizeOf(part.With(parts[i])) - SizeOf(part) - SizeOf(parts[i]);
            if (more < least)
                (nearest, least) = (i, more);
        }

        return least <= 0 || parts.Count >= MostParts ? nearest : null;
    }

    private static int SizeOf(SKRectI part) => part.Width * part.Height;
}
