using System.Numerics;

namespace Nimbara.Engine;

/// <summary>A cylinder with round ends.</summary>
public sealed class CapsuleCollider : Collider
{
    private Vector3 from;
    private Vector3 to;

    /// <summary>Relative to the object.</summary>
    public Vector3 Center { get; set; }

    /// <summary>Its direction, relative to the object.</summary>
    public Vector3 Axis { get; set; } = Vector3.UnitY;

    /// <summary>The full length, including the round ends.</summary>
    public float Length { get; set; } = 2;

    public float Radius { get; set; } = 0.5f;

    public override Bounds Bounds
    {
        get
        {
            Place();
            return new Bounds(Vector3.Min(from, to) - new Vector3(Thickness), Vector3.Max(from, to) + new Vector3(Thickness));
        }
    }

    internal override void Place()
    {
        var axis = Vector3.Normalize(Axis);
        var stretch = Stretch;
        var across = stretch * (Vector3.One - Vector3.Abs(axis));
        Thickness = Radius * Math.Max(Math.Max(across.X, across.Y), across.Z);
        var half = axis * Math.Max(0, Length / 2 - Thickness / (axis * stretch).Length());
        from = Vector3.Transform(Center - half, Owner.WorldMatrix);
        to = Vector3.Transform(Center + half, Owner.WorldMatrix);
        Middle = (from + to) / 2;
        Reach = (to - from).Length() / 2 + Thickness;
    }

    internal override Vector3 Nearest(Vector3 point)
    {
        var rod = to - from;
        var length = rod.LengthSquared();
        return length == 0 ? from : from + rod * Math.Clamp(Vector3.Dot(point - from, rod) / length, 0, 1);
    }

    internal override RayHit? Meets(Ray ray)
    {
        Place();
        // The ray enters through an end or the side, whichever comes first. A ray from inside does not enter.
        if ((Nearest(ray.Origin) - ray.Origin).Length() < Thickness)
            return null;
        var distance = Least(EnterSide(ray), Least(ray.EnterSphere(from, Thickness), ray.EnterSphere(to, Thickness)));
        if (distance is not { } length)
            return null;
        var point = ray.At(length);
        return new RayHit(this, point, Vector3.Normalize(point - Nearest(point)), length);
    }

    private float? EnterSide(Ray ray)
    {
        var rod = to - from;
        if (rod == Vector3.Zero)
            return null;
        // Seen along its axis, the side is a circle.
        var along = Vector3.Normalize(rod);
        var origin = ray.Origin - from;
        var start = origin - along * Vector3.Dot(origin, along);
        var step = ray.Direction - along * Vector3.Dot(ray.Direction, along);
        var (a, b, c) = (step.LengthSquared(), Vector3.Dot(start, step), start.LengthSquared() - Thickness * Thickness);
        var root = b * b - a * c;
        if (a < 1e-9f || root < 0)
            return null;
        var distance = (-b - MathF.Sqrt(root)) / a;
        var height = Vector3.Dot(ray.At(distance) - from, along);
        return distance >= 0 && height >= 0 && height <= rod.Length() ? distance : null;
    }

    private static float? Least(float? a, float? b) => a is null || b < a ? b : a;
}
