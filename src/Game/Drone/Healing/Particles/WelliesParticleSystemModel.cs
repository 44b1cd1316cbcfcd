namespace Nimbara.CreatureWellness;

/// <summary>How fast the wellies whirl.</summary>
public sealed class WelliesParticleSystemModel : Model
{
    /// <summary>How fast they circle at rest.</summary>
    public float InitChargeUpFactor { get; init; } = 1;

    /// <summary>How fast they circle when all are there.</summary>
    public float ChargeUpFactor { get; init; } = 1;

    /// <summary>What each welly adds to the speed.</summary>
    public float WellySpeedUpStep { get; init; } = 0.5f;

    public float WellyInitialStep { get; init; } = 0.25f;

    public float WellyFinalStep { get; init; } = 1;
}
