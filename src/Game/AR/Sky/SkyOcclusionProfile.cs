namespace Trelvane.SkyOcclusion.Settings;

/// <summary>
/// The colours by which the sky is recognised in one kind of weather. Deviations and the points of the mask are in
/// hundredths.
/// </summary>
public sealed class SkyOcclusionProfile
{
    public string ID { get; init; } = "Unknown";

    /// <summary>The distance of the skyline that creatures disappear behind.</summary>
    public float OcclusionDistance { get; init; } = 80;

    public Color SkyColor { get; init; } = Color.Hex("4F8ED3");

    public Color CloudColor { get; init; } = Color.Hex("E1E2E3");

    /// <summary>Of brightness, blue and red.</summary>
    public Vector4 SkyEstSD { get; init; } = new(100, 60, 26, 0);

    /// <inheritdoc cref="SkyEstSD"/>
    public Vector4 CloudEstSD { get; init; } = new(100, 19, 19, 0);

    public float mMaskBlack { get; init; } = 0.05f;

    public float mMaskWhite { get; init; } = 0.1f;

    public float mMaskGamma { get; init; } = 2.11f;

    public float brightnessFactor { get; init; } = 1;

    public float brightnessPow { get; init; }

    /// <summary>Sets the profile's values on a single material.</summary>
    public void SetMaterialConstants(Material mat)
    {
        mat.Set(ShaderKeys.SKY_PROFILE_OCCLUSION_DISTANCE, OcclusionDistance);
        mat.Set(ShaderKeys.SKY_PROFILE_SKY_COLOUR, ColorConv.RGB2YCbCr(SkyColor));
        mat.Set(ShaderKeys.SKY_PROFILE_CLOUD_COLOUR, ColorConv.RGB2YCbCr(CloudColor));
        mat.Set(ShaderKeys.SKY_PROFILE_SKY_COLOUR_SD, SkyEstSD / 100);
        mat.Set(ShaderKeys.SKY_PROFILE_CLOUD_COLOUR_SD, CloudEstSD / 100);
        mat.Set(ShaderKeys.SKY_PROFILE_MASK_BLACK, mMaskBlack / 100);
        mat.Set(ShaderKeys.SKY_PROFILE_MASK_WHITE, mMaskWhite / 100);
        mat.Set(ShaderKeys.SKY_PROFILE_MASK_GAMMA, mMaskGamma);
        mat.Set("_BrightnessFactor", brightnessFactor);
        mat.Set("_BrightnessPow", brightnessPow);
    }
}
