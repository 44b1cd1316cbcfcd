namespace Nimbara.Engine;

/// <summary>What a surface is filled with.</summary>
public abstract record Fill
{
    public static implicit operator Fill(Color color) => new Solid(color);

    public static Fill TopDown(Color top, Color bottom) => new Linear(90, [(0, top), (1, bottom)]);

    public sealed record Solid(Color Color) : Fill;

    /// <summary>Across the surface: 0 runs from left to right, 90 from top to bottom.</summary>
    public sealed record Linear(float Angle, params (float At, Color Color)[] Stops) : Fill;

    /// <summary>From a point, in fractions of the surface, outwards; the radius in fractions of its width.</summary>
    public sealed record Radial(System.Numerics.Vector2 Center, float Radius, params (float At, Color Color)[] Stops) : Fill;
}
