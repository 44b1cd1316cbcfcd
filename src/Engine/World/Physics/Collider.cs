using System.Numerics;

namespace Nimbara.Engine;

/// <summary>
/// The room that an object takes in the world. Rays hit it; and when one of two that touch is a trigger,
/// both objects hear of it, see <see cref="ITriggerEnter"/>.
/// </summary>
public abstract class Collider : Component
{
    public bool IsTrigger { get; set; }

    /// <summary>Lies still: two that do never meet, which spares much looking.</summary>
    public bool Rests { get; set; }

    /// <summary>The room that it takes in the world, where it stands now.</summary>
    public virtual Bounds Bounds
    {
        get
        {
            Place();
            return new Bounds(Middle - new Vector3(Reach), Middle + new Vector3(Reach));
        }
    }

    /// <summary>The middle of where it stands, since it was last placed.</summary>
    internal Vector3 Middle { get; private protected set; }

    /// <summary>From the middle to its farthest point.</summary>
    internal float Reach { get; private protected set; }

    /// <summary>It is everything so near to its core.</summary>
    internal float Thickness { get; private protected set; }

    private protected virtual Meetings Meetings => Runtime.Current.Physics.Solid;

    /// <summary>Looks where the object stands now.</summary>
    internal abstract void Place();

    /// <summary>The point of the core that is nearest to another one.</summary>
    internal abstract Vector3 Nearest(Vector3 point);

    /// <summary>Where a ray enters it, or null.</summary>
    internal abstract RayHit? Meets(Ray ray);

    /// <summary>How far lengths are stretched along the object's three axes.</summary>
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
