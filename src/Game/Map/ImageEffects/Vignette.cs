namespace Drennic.Rendering.ImageEffects;

/// <summary>Darkens the picture towards its corners.</summary>
public sealed class Vignette : VolumeComponent
{
    public readonly ClampedFloatParameter intensity;
    public readonly ClampedFloatParameter smoothness;
    public readonly ColorParameter colour;
    public readonly BoolParameter rounded;

    public Vignette() : base(new ScreenPass(new Material(ImageShaders.Vignette)) { Order = 511, IsActive = false })
    {
        intensity = new(0.4f, 0, 1, value => Material.Set("intensity", value));
        smoothness = new(0.5f, 0.01f, 1, value => Material.Set("smoothness", value));
        colour = new(Palette.Ink, value => Material.Set("colour", value));
        rounded = new(false, value => Material.Set("rounded", value));
    }
}
