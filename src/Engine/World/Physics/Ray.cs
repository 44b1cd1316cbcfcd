using System.Numerics;

namespace Nimbara.Engine;

/// <param name="Direction">Has a length of 1.</param>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>The distance at which it enters a sphere, or null if it misses it or begins inside.</summary>
    internal float? EnterSphere(Vector3 center, float radius)
    {
        var toCenter = center - Origin;
        var along = Vector3.Dot(toCenter, Direction);
        var missesBy = toCenter.LengthSquared() - along * along;
        if (along < 0 || missesBy > radius * radius || toCenter.LengthSquared() < radius * radius)
            return null;
        return along - MathF.Sqrt(radius * radius - missesBy);
    }
}

/// <summary>Where a ray meets something.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);
