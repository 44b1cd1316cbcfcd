using System.Numerics;

namespace Nimbara.Engine;

/// <summary>
/// The area of an element in the 2D tree, in its own units. Flat colliders only meet each other, and rays ignore them.
/// They are checked in every frame, after the late updates.
/// </summary>
public abstract class FlatCollider : Collider
{
    protected FlatCollider() => IsTrigger = true;

    private protected override Meetings Meetings => Runtime.Current.Physics.Flat;

    private protected Vector3 InWorld(Vector2 point)
    {
        var place = Vector3.Transform(new Vector3(point, 0), Owner.WorldMatrix);
        return place with { Z = 0 };
    }

    internal override RayHit? Meets(Ray ray) => null;
}
