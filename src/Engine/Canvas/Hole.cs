namespace Nimbara.Engine;

/// <summary>
/// Cuts the shape of its element out of <see cref="From"/>, a darkening above it. Touches pass through the hole.
/// </summary>
public sealed class Hole : Component
{
    public Graphic? From { get; set; }

    public float Corner { get; set; }

    public float Blur { get; set; }
}
