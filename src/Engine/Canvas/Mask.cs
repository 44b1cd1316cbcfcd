namespace Nimbara.Engine;

/// <summary>Shows what is below its element only inside the element's graphic, or rectangle when it has none.</summary>
public sealed class Mask : Component
{
    /// <summary>Whether the graphic that masks is seen itself.</summary>
    public bool ShowsGraphic { get; set; } = true;
}
