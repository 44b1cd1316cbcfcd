namespace Nimbara.Creatures;

/// <summary>What the creatures of a species are built from.</summary>
public sealed class CreatureTemplate
{
    /// <summary>Of creatures' colliders, which neither taps nor other rays should find.</summary>
    private const int Layer = Physics.UnseenLayer;

    private readonly Figure figure;
    private readonly CreatureAppearance appearance;

    private CreatureTemplate(Figure figure, CreatureAppearance appearance) => (this.figure, this.appearance) = (figure, appearance);

    /// <summary>Loads beside the game. Null when something of it is missing.</summary>
    /// <param name="creatureAsset">As in <see cref="CreatureModel.CreatureAsset"/>.</param>
    public static async Task<CreatureTemplate?> LoadAsync(string creatureAsset) =>
        await Assets.LoadAsync<Figure>(creatureAsset) is { } figure && await Assets.LoadAsync<CreatureAppearance>(creatureAsset) is { } appearance
            ? new CreatureTemplate(figure, appearance)
            : null;

    /// <summary>A new creature, not yet in any scene. It is as large as its figure: whoever shows it scales it.</summary>
    public SceneObject Build()
    {
        var skin = new CreatureSkin(figure, appearance);
        var body = new SceneObject("Body") { Components = { skin, new CreatureAnimator(skin) } };
        foreach (var (name, place) in figure.Places)
            body.AddChild(new SceneObject(name) { Components = { new BodyPlace(skin.Pose, place) } });
        return new SceneObject("Creature")
        {
            Components = { new CreatureView { GeneratedColliderSize = 0.8f * skin.Radius } },
            Children =
            {
                body,
                new SceneObject("DroneCollider") { Layer = Layer, Components = { appearance.Capsule.ToCollider() } },
            },
        };
    }
}
