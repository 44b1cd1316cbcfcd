namespace Nimbara.Creatures;

/// <summary>A pulse on its way to a creature.</summary>
/// <param name="waveFrontSpeed">Units a second.</param>
public sealed class RadarPingModel(float waveFrontSpeed)
{
    public float WaveFrontSpeed => waveFrontSpeed;

    public float CurrentRadius { get; set; }
}
