using System.Text.Json.Serialization;

namespace Trelvane.SkyOcclusion.Settings;

public sealed class TrelvaneSkyOcclusionSettings : Model
{
    /// <summary>Joins the camera's picture with the creatures.</summary>
    [JsonIgnore]
    public Material FinalCombineMaterial { get; } = new(SkyShaders.Composite);

    /// <summary>Active when the camera is opened; without one it is the first of the list.</summary>
    [JsonIgnore]
    public SkyOcclusionProfile? DefaultOcclusionProfiles { get; set; }

    public IReadOnlyList<SkyOcclusionProfile> OcclusionProfiles { get; init; } = [];

    /// <summary>A published one replaces it.</summary>
    public AutoCalibrationSettings Calibration { get; set; } = new();

    /// <summary>Creatures sink into what stands at the horizon.</summary>
    public bool IsHorizonFadeEnabled
    {
        get;
        set
        {
            field = value;
            FinalCombineMaterial.Set(ShaderKeys.KEYWORD_HORIZON_FADE, value);
        }
    } = true;
}
