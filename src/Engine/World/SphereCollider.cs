using System.Numerics;

namespace Nimbara.Engine;

public sealed class SphereCollider : Collider
{
    /// <summary>From the object.</summary>
    public Vector3 Center { get; set; }

    public float Radius { get; set; } = 0.5f;

    internal override RayHit? Meets(Ray ray)
    {
        var place = Owner.WorldMatrix;
        var center = Vector3.Transform(Center, place);
        var radius = Radius * MathF.Sqrt(Math.Max(Math.Max(LengthSquared(place.X), LengthSquared(place.Y)), LengthSquared(place.Z)));

        var toCenter = center - ray.Origin;
        var along = Vector3.Dot(toCenter, ray.Direction);
        var missesBy = toCenter.LengthSquared() - along * along;
        if (along < 0 || missesBy > radius * radius || toCenter.LengthSquared() < radius * radius)
            return null;
        var distance = along - MathF.Sqrt(radius * radius - missesBy);
        var point = ray.At(distance);
        return new RayHit(this, point, Vector3.Normalize(point - center), distance);
    }

    private static float LengthSquared(Vector4 axis) => axis.X * axis.X + axis.Y * axis.Y + axis.Z * axis.Z;
}
