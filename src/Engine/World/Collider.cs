namespace Nimbara.Engine;

/// <summary>The room that an object takes in the world.</summary>
public abstract class Collider : Component
{
    /// <summary>Where a ray enters it, or null.</summary>
    internal abstract RayHit? Meets(Ray ray);

    protected override void OnEnabled() => Runtime.Current.Physics.Colliders.Add(this);

    protected override void OnDisabled() => Runtime.Current.Physics.Colliders.Remove(this);
}
