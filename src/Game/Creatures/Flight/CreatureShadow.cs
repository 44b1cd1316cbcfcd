namespace Nimbara.Creatures;

/// <summary>The shadow of a giant on the town. It lies just above the roofs, so that it darkens them as well.</summary>
public sealed class CreatureShadow(CreatureAIView flight) : Component
{
    private const float Height = 5.2f;

    private static readonly Material shade = new(new Shader(CreatureMaterials.Read("shadow"))) { IsTransparent = true, IsTwoSided = true, Order = -1 };
    private static readonly Mesh sheet = Mesh.Plane(2, 2);

    private Renderer? renderer;

    protected override void OnCreated() => renderer = Owner.Add(new Renderer(sheet, shade));

    protected override void OnLateUpdate()
    {
        var creature = flight.AiController is { CurrentGameMode: GameMode.MAP, SpawnedCreatureView: { VisibilityState: CreatureVisibilityState.UNLOCKED } view }
            && view.Owner.IsActiveInScene ? view : null;
        renderer?.Enabled = creature is not null;
        if (creature is null)
            return;
        var radius = creature.GeneratedColliderSize * creature.Owner.Scale.X;
        Owner.Position = creature.Owner.Position with { Y = Height };
        Owner.Rotation = Angles.ToRotation(new Vector3(0, Angles.FromRotation(creature.Owner.Rotation).Y, 0));
        Owner.LocalScale = new Vector3(1.2f * radius, 1, 1.7f * radius);
    }
}
