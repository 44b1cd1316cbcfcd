using System.Numerics;

namespace Nimbara.Engine;

/// <summary>A convex polygon.</summary>
public sealed class PolygonCollider : FlatCollider
{
    private Vector3[] corners = [];

    /// <summary>The corners in order, relative to the element's pivot.</summary>
    public IReadOnlyList<Vector2> Points { get; set; } = [];

    internal override void Place()
    {
        if (corners.Length != Points.Count)
            corners = new Vector3[Points.Count];
        Middle = Vector3.Zero;
        for (var i = 0; i < corners.Length; i++)
        {
            corners[i] = InWorld(Points[i]);
            Middle += corners[i] / corners.Length;
        }

        Reach = 0;
        foreach (var corner in corners)
            Reach = Math.Max(Reach, Vector3.Distance(corner, Middle));
    }

    internal override Vector3 Nearest(Vector3 point)
    {
        var nearest = Middle;
        var least = float.PositiveInfinity;
        var (left, right) = (false, false);
        for (var i = 0; i < corners.Length; i++)
        {
            var from = corners[i];
            var side = corners[(i + 1) % corners.Length] - from;
            var toPoint = point - from;
            var turn = side.X * toPoint.Y - side.Y * toPoint.X;
            left |= turn > 0;
            right |= turn < 0;
            var candidate = from + side * Math.Clamp(Vector3.Dot(toPoint, side) / Math.Max(side.LengthSquared(), 1e-9f), 0, 1);
            var distance = Vector3.DistanceSquared(candidate, point);
            if (distance < least)
                (nearest, least) = (candidate, distance);
        }

        // A point on the same side of all edges is inside.
        return left && right ? nearest : point;
    }
}
