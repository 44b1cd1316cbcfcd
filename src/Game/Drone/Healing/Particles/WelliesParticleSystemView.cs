namespace Nimbara.CreatureWellness;

/// <summary>The wellies that whirl round a creature, and the burst when they heal it.</summary>
public sealed class WelliesParticleSystemView : View
{
    private readonly WelliesParticleSystemController controller = new();

    public required Whirl WelliesParticleSystem { get; init; }

    public required Particles ExplosionParticleSystem { get; init; }

    public WelliesParticleSystemModel WellyParticleSystemModel { get; init; } = new();

    public int BurstSize { get; init; } = 24;

    protected override void OnCreated()
    {
        controller.Initialize(WellyParticleSystemModel);
        controller.BindView(this);
    }

    protected override void OnEnabled() => controller.Subscribe();

    protected override void OnDisabled() => controller.Unsubscribe();
}
