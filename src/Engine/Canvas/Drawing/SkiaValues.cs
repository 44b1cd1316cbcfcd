using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>Converts the engine's values to Skia's.</summary>
internal static class SkiaValues
{
    /// <summary>Does not flip y: in Skia, "top" is the smaller number.</summary>
    public static SKRect ToSkia(this Rect rect) => new(rect.Left, rect.Bottom, rect.Right, rect.Top);

    public static SKPoint ToSkia(this Vector2 point) => new(point.X, point.Y);

    public static SKColorF ToSkia(this Color color) => new(color.R, color.G, color.B, color.A);

    public static SKColor ToSkia8(this Color color) => (SKColor)color.ToSkia();

    /// <summary>The bounds of the transformed rectangle.</summary>
    public static SKRect MapBy(this SKRect rect, in Matrix3x2 m)
    {
        var center = Vector2.Transform(new Vector2(rect.MidX, rect.MidY), m);
        var half = new Vector2(
            MathF.Abs(m.M11) * rect.Width + MathF.Abs(m.M21) * rect.Height,
            MathF.Abs(m.M12) * rect.Width + MathF.Abs(m.M22) * rect.Height) / 2;
        return new SKRect(center.X - half.X, center.Y - half.Y, center.X + half.X, center.Y + half.Y);
    }

    /// <summary>All pixels that it touches.</summary>
    public static SKRectI ToPixels(this SKRect rect) => SKRectI.Ceiling(rect, outwards: true);

    /// <summary>The union of both; an empty one is ignored.</summary>
    public static SKRectI With(this SKRectI rect, SKRectI other) =>
        rect.IsEmpty ? other : other.IsEmpty ? rect : SKRectI.Union(rect, other);

    public static SKMatrix ToSkia(this in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);
}
