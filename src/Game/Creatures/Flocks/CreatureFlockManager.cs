namespace Nimbara.Creatures;

/// <summary>Makes the members of a swarm, and moves the invisible target that they follow.</summary>
public sealed class CreatureFlockManager(CreatureFlockModel model, Func<SceneObject> creaturePrefab) : Component
{
    private readonly Subscriptions subscriptions = new();
    private Vector3 targetPos;
    private Vector3 velocity;
    private bool gatherFlockBehavior;

    public CreatureFlockModel Model => model;

    public List<SceneObject> AllCreatures { get; } = [];

    /// <summary>The invisible target that the swarm follows.</summary>
    public SceneObject TargetObject { get; } = new("Flock_Target");

    /// <summary>Whether the swarm holds still to be looked at closely.</summary>
    public bool StabilizeFlockBehaviour { get; private set; }

    protected override void OnCreated()
    {
        targetPos = FlockUtility.GetRandomPointsOnSphere(Owner.Position, model.TargetMaxDistance);
        Owner.AddChild(TargetObject);
        for (var i = 0; i < model.SpawnCount; i++)
            AllCreatures.Add(Owner.AddChild(MakeMember()));
        subscriptions.Add<MapCreatureSelectedEvent>(e => gatherFlockBehavior |= IsThis(e.Creature.View));
        subscriptions.Add<MapCreatureDeselectedEvent>(e => gatherFlockBehavior &= e.Creature is null || !IsThis(e.Creature.View));
        subscriptions.Add<StabilizeCreatureFlockBehaviourEvent>(e =>
        {
            if (IsThis(e.SelectedCreature))
                StabilizeFlockBehaviour = e.StabilizeCreature;
        });
    }

    protected override void OnUpdate()
    {
        if (gatherFlockBehavior || StabilizeFlockBehaviour)
        {
            TargetObject.LocalPosition = Vector3.Zero;
            return;
        }

        if (Chance.Range(0f, 100) < model.TargetPercDirChange)
            targetPos = FlockUtility.GetRandomPointsOnSphere(Owner.Position, model.TargetMaxDistance);
        TargetObject.Position = FlockUtility.Follow(TargetObject.Position, targetPos, ref velocity, 1, model.TargetMaxSpeed, Clock.Delta);
    }

    protected override void OnDestroyed() => subscriptions.End();

    private bool IsThis(CreatureView? view) => view.Exists() && view.Owner == Owner;

    private SceneObject MakeMember()
    {
        var member = creaturePrefab();
        member.Layer = Owner.Layer;
        member.LocalPosition = FlockUtility.GetRandomPointsOnSphere(Vector3.Zero, model.SpawnRadius);
        member.LocalAngles = new Vector3(0, Chance.Range(0f, 360), 0);
        member.LocalScale = new Vector3(Chance.Range(model.MinSpawnScale, model.MaxSpawnScale));
        member.Get<CreatureFlockBehaviour>()?.FlockManager = this;
        return member;
    }
}
