using System.Numerics;

namespace Nimbara.Engine;

/// <summary>
/// The shape of an object for rays and triggers. When two colliders touch and one is a trigger, both objects are told, see
/// <see cref="ITriggerEnter"/>.
/// </summary>
public abstract class Collider : Component
{
    public bool IsTrigger { get; set; }

    /// <summary>Says that it never moves. Two resting colliders are never checked against each other.</summary>
    public bool Rests { get; set; }

    /// <summary>The box around it in the world, at its current position.</summary>
    public virtual Bounds Bounds
    {
        get
        {
            Place();
            return new Bounds(Middle - new Vector3(Reach), Middle + new Vector3(Reach));
        }
    }

    /// <summary>The centre as of the last call of <see cref="Place"/>.</summary>
    internal Vector3 Middle { get; private protected set; }

    /// <summary>The distance from the centre to its farthest point.</summary>
    internal float Reach { get; private protected set; }

    /// <summary>The collider is everything within this distance of its core: a sphere's core is a point, a capsule's a line.</summary>
    internal float Thickness { get; private protected set; }

    private protected virtual Meetings Meetings => Runtime.Current.Physics.Solid;

    /// <summary>Moves it to the object's current position.</summary>
    internal abstract void Place();

    /// <summary>The nearest point of the core.</summary>
    internal abstract Vector3 Nearest(Vector3 point);

    /// <summary>The point where a ray enters it, or null.</summary>
    internal abstract RayHit? Meets(Ray ray);

    /// <summary>The object's scale in the world along its three axes.</summary>
    private protected Vector3 Stretch
    {
        get
        {
            var place = Owner.WorldMatrix;
            return new Vector3(LengthOf(place.X), LengthOf(place.Y), LengthOf(place.Z));
        }
    }

    protected override void OnEnabled() => Meetings.Colliders.Add(this);

    protected override void OnDisabled() => Meetings.Colliders.Remove(this);

    private static float LengthOf(Vector4 axis) => axis.AsVector3().Length();
}
