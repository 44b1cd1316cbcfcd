using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>A reusable paint that tints and fades finished drawings.</summary>
internal sealed class TintPaint
{
    private const int MostFilters = 256;

    private readonly Dictionary<Color, SKColorFilter> filters = [];
    private readonly SKPaint paint = new() { IsAntialias = true };

    /// <summary>Null if the colour changes nothing. Valid until the next call.</summary>
    public SKPaint? For(Color color)
    {
        var filter = FilterFor(color.At(1));
        if (filter is null && color.A >= 1)
            return null;
        paint.ColorF = new SKColorF(1, 1, 1, color.A);
        paint.ColorFilter = filter;
        return paint;
    }

    private SKColorFilter? FilterFor(Color color)
    {
        if (color == Color.White)
            return null;
        if (filters.TryGetValue(color, out var filter))
            return filter;
        if (filters.Count == MostFilters)
        {
            foreach (var old in filters.Values)
                old.Dispose();
            filters.Clear();
        }

        return filters[color] = SKColorFilter.CreateBlendMode(color.ToSkia8(), SKBlendMode.Modulate);
    }
}
