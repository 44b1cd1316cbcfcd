namespace Nimbara.Engine;

/// <summary>Asks what stands where in the world.</summary>
public static class Physics
{
    /// <summary>Rays pass through what is on this layer unless they ask for it.</summary>
    public const int UnseenLayer = 2;

    /// <summary>Tells what 2D triggers meet where things stand now, rather than at the end of the frame.</summary>
    public static void TellFlatTriggers() => Runtime.Current.Physics.TellFlatTriggers();

    /// <summary>Finds the nearest active collider on a ray. One that the ray begins in does not count.</summary>
    /// <param name="ray">From where, and in which direction.</param>
    /// <param name="hit">Where it is hit.</param>
    /// <param name="length">How far the ray goes.</param>
    /// <param name="layers">One bit for each layer that counts.</param>
    /// <param name="triggers">Whether triggers count.</param>
    public static bool Cast(Ray ray, out RayHit hit, float length = float.PositiveInfinity, int layers = ~(1 << UnseenLayer), bool triggers = true)
    {
        hit = default;
        foreach (var collider in Runtime.Current.Physics.Solid.Colliders)
        {
            if (!collider.IsRunning || (layers & 1 << collider.Owner.Layer) == 0 || (collider.IsTrigger && !triggers))
                continue;
            if (collider.Meets(ray) is { } candidate && candidate.Distance < length)
                (hit, length) = (candidate, candidate.Distance);
        }

        return hit.Collider is not null;
    }
}
