namespace Nimbara.Creatures;

/// <summary>A member of a swarm: follows with the others, and keeps its distance from them.</summary>
public sealed class CreatureFlockBehaviour : Component, ITriggerEnter, ITriggerLeave
{
    private const float Nothing = 0.00001f;

    private readonly Subscriptions subscriptions = new();
    private Vector3 velocity;
    private Body? body;
    private float speed;
    private (float Min, float Max) speedRange;
    private bool isHeld;
    private bool isCloseToTarget;

    /// <summary>Set by the manager that made the member.</summary>
    public CreatureFlockManager? FlockManager { get; set; }

    /// <summary>By how much the speed of their animations may vary.</summary>
    public float AnimSpeedVariation { get; init; } = 0.25f;

    /// <summary>About how long it takes to catch up, in seconds.</summary>
    public float SmoothTime { get; init; } = 1;

    public float Drag { get; init; } = 3;

    public float AngularDrag { get; init; } = 30;

    /// <summary>How near its goal it counts as arrived.</summary>
    public float SlowdownDistance { get; init; } = 0.5f;

    /// <summary>The speed that it slows down to on arrival.</summary>
    public float MinSpeedOnArrival { get; init; } = 0.5f;

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (FlockManager is not { Model: var model } || body is null || IsFamily(other))
            return;
        var away = Owner.Position - other.Owner.Position;
        if (away.Length() > Nothing)
            body.AddImpulse(Vector3.Normalize(away) * model.Force);
        body.AddSpin(away * model.Torque);
    }

    void ITriggerLeave.OnTriggerLeave(Collider other)
    {
        if (FlockManager is { Model: var model } && body is not null && !IsFamily(other))
            body.AngularVelocity *= Math.Max(0, 1 - 0.1f * model.Damping);
    }

    protected override void OnCreated()
    {
        body = Owner.Get<Body>() ?? NewBody();
        subscriptions.Add<StabilizeCreatureFlockBehaviourEvent>(e =>
        {
            if (e.SelectedCreature.Exists() && e.SelectedCreature.Owner == Owner.Parent)
                Hold(e.StabilizeCreature);
        });
    }

    protected override void OnStarted()
    {
        if (FlockManager is not { Model: var model })
        {
            Log.Warning("FlockManager not found.");
            return;
        }

        speed = Chance.Range(model.MinSpeed, model.MaxSpeed);
        Owner.GetInChildren<CreatureAnimator>()?.Speed = 1 + Chance.Range(-1f, 1) * AnimSpeedVariation;
    }

    protected override void OnUpdate()
    {
        if (FlockManager is not { } flock || isHeld)
            return;
        var model = flock.Model;
        if (isCloseToTarget)
            speed += (MinSpeedOnArrival - speed) * Math.Clamp(Clock.Delta, 0, 1);
        else if (speedRange != (model.MinSpeed, model.MaxSpeed) || speed < speedRange.Max)
            (speed, speedRange) = (Chance.Range(model.MinSpeed, model.MaxSpeed), (model.MinSpeed, model.MaxSpeed));

        var goal = flock.TargetObject.Position + KeepApart(flock) * model.SeparationWeight;
        Owner.Position = FlockUtility.Follow(Owner.Position, goal, ref velocity, SmoothTime, speed, Clock.Delta);
        isCloseToTarget = Vector3.Distance(Owner.Position, goal) < SlowdownDistance;
    }

    protected override void OnPhysicsStep()
    {
        if (FlockManager is not { Model: var model } || body is null)
            return;
        var up = Vector3.Transform(Vector3.UnitY, Owner.Rotation);
        if (Vector3.DistanceSquared(up, Vector3.UnitY) > 1e-10f)
            body.AddTorque(Vector3.Cross(up, Vector3.UnitY) * model.Stabalize);
    }

    protected override void OnDestroyed() => subscriptions.End();

    private bool IsFamily(Collider other) => other.Owner == Owner.Parent || other.Owner.IsBelow(Owner) || other.Owner.Get<CreatureFlockBehaviour>() is null;

    private Body NewBody() => Owner.Add(new Body { Drag = Drag, AngularDrag = AngularDrag });

    /// <summary>Members that are held ignore every touch.</summary>
    private void Hold(bool held)
    {
        if (isHeld == held)
            return;
        isHeld = held;
        body?.Destroy();
        body = held ? null : NewBody();
    }

    private Vector3 KeepApart(CreatureFlockManager flock)
    {
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var other in flock.AllCreatures)
        {
            var away = Owner.Position - other.Position;
            if (other == Owner || away.Length() >= flock.Model.SeparationDistance)
                continue;
            sum += away;
            count++;
        }

        return count > 0 && (sum / count).Length() > Nothing ? Vector3.Normalize(sum) : Vector3.Zero;
    }
}
