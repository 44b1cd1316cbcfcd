namespace Drennic.Rendering.ImageEffects;

/// <summary>Adjusts the colours of the whole picture. The initial values change nothing.</summary>
public sealed class Grading : VolumeComponent
{
    public readonly MinFloatParameter exposure;
    public readonly ClampedFloatParameter saturation;
    public readonly ClampedFloatParameter contrast;
    public readonly ColorParameter tint;
    public readonly BoolParameter inverted;

    public Grading() : base(new ScreenPass(new Material(ImageShaders.Grading)) { Order = 510, IsActive = false })
    {
        exposure = new(1, 0, value => Material.Set("exposure", value));
        saturation = new(1, 0, 2, value => Material.Set("saturation", value));
        contrast = new(1, 0.5f, 1.5f, value => Material.Set("contrast", value));
        tint = new(Color.White, value => Material.Set("tint", value));
        inverted = new(false, value => Material.Set("inverted", value));
    }
}
