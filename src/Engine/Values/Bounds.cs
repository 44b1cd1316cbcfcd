using System.Numerics;

namespace Nimbara.Engine;

/// <summary>An axis-aligned box in the world.</summary>
public readonly record struct Bounds(Vector3 Low, Vector3 High)
{
    public Vector3 Center => (Low + High) / 2;

    public Vector3 Size => High - Low;

    /// <summary>The smallest box that contains both.</summary>
    public Bounds With(Bounds other) => new(Vector3.Min(Low, other.Low), Vector3.Max(High, other.High));

    /// <param name="center">The centre of a box that may be rotated in the world.</param>
    /// <param name="reach">Half its size.</param>
    /// <param name="toWorld">From that box to the world.</param>
    internal static Bounds Around(Vector3 center, Vector3 reach, Matrix4x4 toWorld)
    {
        var middle = Vector3.Transform(center, toWorld);
        var half = Vector3.Abs(toWorld.X.AsVector3()) * reach.X + Vector3.Abs(toWorld.Y.AsVector3()) * reach.Y + Vector3.Abs(toWorld.Z.AsVector3()) * reach.Z;
        return new Bounds(middle - half, middle + half);
    }
}
