using System.Numerics;

namespace Nimbara.Engine;

public sealed class SphereCollider : Collider
{
    /// <summary>Relative to the object.</summary>
    public Vector3 Center { get; set; }

    public float Radius { get; set; } = 0.5f;

    internal override void Place()
    {
        var stretch = Stretch;
        Middle = Vector3.Transform(Center, Owner.WorldMatrix);
        Reach = Thickness = Radius * Math.Max(Math.Max(stretch.X, stretch.Y), stretch.Z);
    }

    internal override Vector3 Nearest(Vector3 point) => Middle;

    internal override RayHit? Meets(Ray ray)
    {
        Place();
        return ray.EnterSphere(Middle, Thickness) is { } distance
            ? new RayHit(this, ray.At(distance), Vector3.Normalize(ray.At(distance) - Middle), distance)
            : null;
    }
}
