namespace Nimbara.Engine;

/// <summary>Redraws a camera's picture with a material, whose shader gets it as <c>uniform sampler2D picture</c>.</summary>
public sealed class ScreenPass(Material? material = null)
{
    /// <summary>The pass is skipped while this is null.</summary>
    public Material? Material { get; set; } = material;

    public bool IsActive { get; set; } = true;

    /// <summary>Lower ones are drawn first.</summary>
    public int Order { get; set; } = 500;
}
