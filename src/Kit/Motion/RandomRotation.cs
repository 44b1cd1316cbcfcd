namespace Drennic.Util;

/// <summary>Lets its object tumble about a random axis.</summary>
public sealed class RandomRotation : Component
{
    private Vector3 randomVector;

    /// <summary>Degrees a second, or less.</summary>
    public float RotationSpeed { get; init; } = 1;

    /// <summary>About the axes of the world rather than its own.</summary>
    public bool InWorldSpace { get; init; }

    protected override void OnStarted()
    {
        do
            randomVector = new Vector3(Chance.Range(-1f, 1), Chance.Range(-1f, 1), Chance.Range(-1f, 1));
        while (randomVector.LengthSquared() > 1);
    }

    protected override void OnUpdate()
    {
        var turn = Angles.ToRotation(randomVector * (RotationSpeed * Clock.Delta));
        Owner.Rotation = InWorldSpace ? turn * Owner.Rotation : Owner.Rotation * turn;
    }
}
