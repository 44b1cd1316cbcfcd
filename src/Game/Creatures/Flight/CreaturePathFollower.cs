namespace Nimbara.Creatures;

/// <summary>Shows a creature on a path of its own, away from the map.</summary>
public sealed class CreaturePathFollower : Component
{
    private double distanceTravelled;
    private double timeBuffer = -1;
    private SceneObject? child;

    public required FlightPath Path { get; init; }

    /// <summary>As in <see cref="CreatureModel.CreatureAsset"/>.</summary>
    public required string CreatureAsset { get; init; }

    public EndOfPathInstruction EndOfPathInstruction { get; init; }

    /// <summary>Units a second.</summary>
    public float Speed { get; init; } = 5;

    public bool Reverse { get; init; }

    /// <summary>The size of the creature.</summary>
    public float Scale { get; init; } = 0.01f;

    protected override void OnStarted()
    {
        Path.PathUpdated += OnPathUpdated;
        _ = Load();
    }

    protected override void OnEnabled()
    {
        if (timeBuffer >= 0)
            Fly(Clock.Time - timeBuffer);
    }

    protected override void OnLateUpdate() => Fly(Clock.Delta);

    protected override void OnDisabled() => timeBuffer = Clock.Time;

    protected override void OnDestroyed() => Path.PathUpdated -= OnPathUpdated;

    private async Task Load()
    {
        if (await CreatureTemplate.LoadAsync(CreatureAsset) is not { } template)
        {
            Log.Error("Could not spawn creature");
            return;
        }

        if (!this.Exists())
            return;
        child = Owner.AddChild(template.Build());
        child.LocalScale = new Vector3(Scale);
    }

    private void Fly(double seconds)
    {
        if (child is null)
            return;
        if (!Path.Exists())
        {
            Log.Warning("Path is not set");
            return;
        }

        distanceTravelled += Reverse ? -Speed * seconds : Speed * seconds;
        Owner.Position = Path.GetPointAtDistance(distanceTravelled, EndOfPathInstruction);
        Owner.Rotation = Path.GetRotationAtDistance(distanceTravelled, EndOfPathInstruction, Reverse);
    }

    private void OnPathUpdated() => distanceTravelled = Path.GetClosestDistanceAlongPath(Owner.Position);
}
