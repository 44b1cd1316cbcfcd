using System.Numerics;

namespace Nimbara.Engine;

/// <summary>What a camera sees in this frame.</summary>
internal readonly struct View
{
    private readonly Camera camera;
    private readonly Matrix4x4 fromWorld;
    private readonly Vector2 sideways;
    private readonly Vector2 ahead;

    public View(Camera camera)
    {
        this.camera = camera;
        fromWorld = camera.FromWorld;
        ToPicture = camera.ToPicture;
        var size = camera.PictureSize;
        var opening = camera.Opening * new Vector2(size.X / size.Y, 1);
        // The planes on the right and above, turned inwards.
        var length = new Vector2(MathF.Sqrt(1 + opening.X * opening.X), MathF.Sqrt(1 + opening.Y * opening.Y));
        (sideways, ahead) = (Vector2.One / length, opening / length);
    }

    public Matrix4x4 ToPicture { get; }

    /// <summary>Whether any of a mesh may be seen.</summary>
    /// <param name="mesh">What is looked for.</param>
    /// <param name="place">From the mesh to the world.</param>
    /// <param name="distance">How far ahead its middle is.</param>
    public bool Sees(Mesh mesh, Matrix4x4 place, out float distance)
    {
        var center = Vector3.Transform(Vector3.Transform(mesh.Center, place), fromWorld);
        var (x, y, z) = (place.X.AsVector3().Length(), place.Y.AsVector3().Length(), place.Z.AsVector3().Length());
        var radius = mesh.Radius * Math.Max(x, Math.Max(y, z));
        distance = center.Z;
        return distance > camera.Near - radius && distance < camera.Far + radius
            && Math.Abs(center.X) * sideways.X - distance * ahead.X < radius
            && Math.Abs(center.Y) * sideways.Y - distance * ahead.Y < radius;
    }
}
