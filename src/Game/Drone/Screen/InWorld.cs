namespace Nimbara.Drone;

/// <summary>Keeps its element where a point of the world is seen.</summary>
[ExecutionOrder(200)] // After the camera and whatever it looks at.
public sealed class InWorld : Component
{
    private static readonly Vector3 outOfSight = new(-10_000, 0, 0);

    /// <summary>Where it is, asked in every frame.</summary>
    public required Func<Vector3> Place { get; init; }

    /// <summary>At this distance the element has its own size, and halves it when it is twice as far away. 0 for always.</summary>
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
