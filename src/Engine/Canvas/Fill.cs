using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>What a surface is filled with.</summary>
public abstract record Fill
{
    public static implicit operator Fill(Color color) => new Solid(color);

    public static Fill TopDown(Color top, Color bottom) => new Linear(90, [(0, top), (1, bottom)]);

    /// <summary>Whether nothing shines through.</summary>
    internal abstract bool IsOpaque { get; }

    /// <summary>Makes the paint fill a surface of these bounds.</summary>
    internal abstract void ApplyTo(SKPaint paint, SKRect bounds);

    private static (SKColor[] Colors, float[] Places) Split((float At, Color Color)[] stops) =>
        (Array.ConvertAll(stops, stop => stop.Color.ToSkia8()), Array.ConvertAll(stops, stop => stop.At));

    public sealed record Solid(Color Color) : Fill
    {
        internal override bool IsOpaque => Color.A >= 1;

        internal override void ApplyTo(SKPaint paint, SKRect bounds) => paint.ColorF = Color.ToSkia();
    }

    /// <summary>Across the surface: 0 runs from left to right, 90 from top to bottom.</summary>
    public sealed record Linear(float Angle, params (float At, Color Color)[] Stops) : Fill
    {
        internal override bool IsOpaque => Array.TrueForAll(Stops, static stop => stop.Color.A >= 1);

        internal override void ApplyTo(SKPaint paint, SKRect bounds)
        {
            // As long as the surface is in that direction, so that the corners get the end colours.
            var (sin, cos) = MathF.SinCos(Angle * MathF.PI / 180);
            var reach = (MathF.Abs(cos) * bounds.Width + MathF.Abs(sin) * bounds.Height) / 2;
            var half = new Vector2(cos, -sin) * reach;
            var center = new Vector2(bounds.MidX, bounds.MidY);
            var (colors, places) = Split(Stops);
            using var shader = SKShader.CreateLinearGradient((center - half).ToSkia(), (center + half).ToSkia(),
                colors, places, SKShaderTileMode.Clamp);
            paint.Shader = shader;
        }
    }

    /// <summary>Outwards from a point, given in fractions of the surface; the radius is a fraction of its width.</summary>
    public sealed record Radial(Vector2 Center, float Radius, params (float At, Color Color)[] Stops) : Fill
    {
        internal override bool IsOpaque => Array.TrueForAll(Stops, static stop => stop.Color.A >= 1);

        internal override void ApplyTo(SKPaint paint, SKRect bounds)
        {
            var center = new SKPoint(bounds.Left + Center.X * bounds.Width, bounds.Top + Center.Y * bounds.Height);
            var (colors, places) = Split(Stops);
            using var shader = SKShader.CreateRadialGradient(center, Math.Max(Radius * bounds.Width, 0.001f),
                colors, places, SKShaderTileMode.Clamp);
            paint.Shader = shader;
        }
    }
}
