using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>Filters that colour a finished drawing.</summary>
internal static class Tints
{
    /// <summary>Multiplies the drawing's colours, or puts the colour in their place; leaves the opacity to the paint.</summary>
    public static SKColorFilter? Create(Color color, bool silhouette)
    {
        var opaque = color.At(1).ToSkia8();
        if (silhouette)
            return SKColorFilter.CreateBlendMode(opaque, SKBlendMode.SrcIn);
        return opaque == SKColors.White ? null : SKColorFilter.CreateBlendMode(opaque, SKBlendMode.Modulate);
    }
}
