using System.Numerics;

namespace Nimbara.Engine;

/// <summary>A rectangle with y pointing up: <see cref="Bottom"/> is the smaller number.</summary>
public readonly record struct Rect(float Left, float Bottom, float Width, float Height)
{
    public float Right => Left + Width;
    public float Top => Bottom + Height;
    public Vector2 Center => new(Left + Width / 2, Bottom + Height / 2);
    public Vector2 Size => new(Width, Height);

    public bool Contains(Vector2 point) => point.X >= Left && point.X <= Right && point.Y >= Bottom && point.Y <= Top;

    /// <summary>0 inside.</summary>
    public float DistanceTo(Vector2 point) =>
        Vector2.Distance(point, Vector2.Clamp(point, new Vector2(Left, Bottom), new Vector2(Right, Top)));

    public Rect Inset(Edges edges) => new(Left + edges.Left, Bottom + edges.Bottom,
        Width - edges.Left - edges.Right, Height - edges.Bottom - edges.Top);

    public static Rect Around(Vector2 center, Vector2 size) =>
        new(center.X - size.X / 2, center.Y - size.Y / 2, size.X, size.Y);
}
