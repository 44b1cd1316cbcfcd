namespace Nimbara.Creatures;

internal static class FlockUtility
{
    /// <summary>A random point on a sphere, more often near its poles.</summary>
    public static Vector3 GetRandomPointsOnSphere(Vector3 center, float radius)
    {
        var (sinAround, cosAround) = MathF.SinCos(Chance.Range(0, MathF.Tau));
        var (sinUp, cosUp) = MathF.SinCos(Chance.Range(-MathF.PI / 2, MathF.PI / 2));
        return center + radius * new Vector3(cosUp * cosAround, sinUp, cosUp * sinAround);
    }

    /// <summary>Moves smoothly towards a target, without overshooting.</summary>
    /// <param name="from">Where it is.</param>
    /// <param name="to">The target.</param>
    /// <param name="velocity">Kept from one call to the next.</param>
    /// <param name="smoothTime">About how long it takes, in seconds.</param>
    /// <param name="maxSpeed">In units a second.</param>
    /// <param name="seconds">Since the last call.</param>
    public static Vector3 Follow(Vector3 from, Vector3 to, ref Vector3 velocity, float smoothTime, float maxSpeed, float seconds)
    {
        if (seconds <= 0 || from == to)
            return from;
        var omega = 2 / Math.Max(0.0001f, smoothTime);
        var x = omega * seconds;
        var rest = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var change = from - to;
        var farthest = maxSpeed * smoothTime;
        if (change.LengthSquared() > farthest * farthest)
            change *= farthest / change.Length();
        var near = from - change;
        var pull = (velocity + omega * change) * seconds;
        velocity = (velocity - omega * pull) * rest;
        var next = near + (change + pull) * rest;
        if (Vector3.Dot(to - from, next - to) <= 0)
            return next;
        velocity = Vector3.Zero;
        return to;
    }
}
