namespace Nimbara.Creatures;

/// <summary>Particles or a trail that a species gives off, authored beside its figure.</summary>
/// <param name="Picture">Such as "effects/mote".</param>
/// <param name="Color">With its opacity.</param>
/// <param name="Place">A marked place of the figure; empty for the whole body.</param>
/// <param name="IsTrail">A trail, rather than particles.</param>
/// <param name="Size">In the units of the figure.</param>
/// <param name="Rate">New particles a second.</param>
/// <param name="Rise">How fast they rise; below 0 they sink.</param>
public sealed record CreatureEffect(string Picture, Color Color, string Place = "", bool IsTrail = false, float Size = 4, float Rate = 4, float Rise = 4)
{
    /// <summary>Shared by all creatures of the species.</summary>
    private Texture? Texture => field ??= Assets.TryLoad<Sprite>(Picture, out var sprite) ? new Texture(sprite) : null;

    public CreatureVfxViewEntry ToEntry(SceneObject body, float radius) => new()
    {
        VfxType = IsTrail ? VfxType.TrailFX : VfxType.ParticleFX,
        TargetParent = Place.Length > 0 ? body.Find(Place) : body,
        TargetObject = () => Build(Place.Length > 0 ? 0.15f * radius : 0.7f * radius),
    };

    private SceneObject Build(float spread) => IsTrail
        ? new SceneObject { Components = { new WorldTrail { Picture = Texture, Tint = Color, Width = Size, Time = 2.5f } } }
        : new SceneObject
        {
            Components =
            {
                new WorldParticles { Picture = Texture, Tint = Color, Size = (0.5f * Size, Size), RateOverTime = Rate, Spread = spread, Drift = new(0, Rise, 0), MaxParticles = 24, Life = (2.5f, 5) },
            },
        };
}
