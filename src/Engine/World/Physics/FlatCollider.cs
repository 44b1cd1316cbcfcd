using System.Numerics;

namespace Nimbara.Engine;

/// <summary>
/// The room that an element takes in the 2D tree, in its own units. Flat ones meet only each other, and hear of it
/// in every frame after the late updates, where things stand by then. Rays pass.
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
