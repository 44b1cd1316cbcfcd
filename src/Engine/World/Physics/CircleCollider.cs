using System.Numerics;

namespace Nimbara.Engine;

public sealed class CircleCollider : FlatCollider
{
    /// <summary>Relative to the element's pivot.</summary>
    public Vector2 Center { get; set; }

    public float Radius { get; set; } = 50;

    internal override void Place()
    {
        var stretch = Stretch;
        Middle = InWorld(Center);
        Reach = Thickness = Radius * Math.Max(stretch.X, stretch.Y);
    }

    internal override Vector3 Nearest(Vector3 point) => Middle;
}
