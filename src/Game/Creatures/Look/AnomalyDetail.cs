namespace Nimbara.Creatures;

/// <summary>How exactly an anomaly follows the shape of its creature.</summary>
/// <param name="Size">Of its picture of heights, in pixels.</param>
/// <param name="Reach">No creature is thicker than twice as many of them.</param>
public readonly record struct AnomalyDetail(int Size, int Reach)
{
    public static AnomalyDetail OnMap { get; } = new(72, 12);

    /// <summary>It fills the screen, and looks the player in the eye.</summary>
    public static AnomalyDetail Close { get; } = new(128, 36);
}
