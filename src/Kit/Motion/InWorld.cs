namespace Nimbara.Animation;

/// <summary>Keeps its element over a point of the world.</summary>
[ExecutionOrder(200)] // After the camera, and everything that it looks at, have moved.
public sealed class InWorld : Component
{
    private static readonly Vector3 outOfSight = new(-10_000, 0, 0);

    /// <summary>The point, asked for in every frame.</summary>
    public required Func<Vector3> Place { get; init; }

    /// <summary>
    /// The distance at which the element has its own size. Twice as far away it is half as large. With 0 its size never
    /// changes.
    /// </summary>
    public float NaturalDistance { get; init; }

    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } camera)
            return;
        var seen = camera.ToScreen(Place());
        Owner.Position = seen.Z > 0 ? Canvas.ToWorld(seen.AsVector2()) : outOfSight;
        if (NaturalDistance > 0)
            Owner.LocalScale = new Vector3(NaturalDistance / MathF.Max(seen.Z, 0.1f));
    }
}
