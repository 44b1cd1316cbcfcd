namespace Nimbara.Creatures;

public enum VfxType
{
    ParticleFX = 0,
    TrailFX = 1,
}
