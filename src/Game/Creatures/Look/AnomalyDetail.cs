namespace Nimbara.Creatures;

/// <summary>How exactly an anomaly follows the shape of its creature.</summary>
/// <param name="Size">Of its picture of heights, in pixels.</param>
/// <param name="Reach">How far inwards the lines go, in pixels: half the thickness of the thickest creature.</param>
public readonly record struct AnomalyDetail(int Size, int Reach)
{
    public static AnomalyDetail OnMap { get; } = new(72, 12);

    /// <summary>For the unlock scene, where it fills the screen.</summary>
    public static AnomalyDetail Close { get; } = new(128, 36);
}
