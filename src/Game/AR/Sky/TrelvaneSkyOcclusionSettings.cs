using System.Text.Json.Serialization;

namespace Trelvane.SkyOcclusion.Settings;

public sealed class TrelvaneSkyOcclusionSettings : Model
{
    /// <summary>Combines the camera's picture with the creatures.</summary>
    [JsonIgnore]
    public Material FinalCombineMaterial { get; } = new(SkyShaders.Composite);

    /// <summary>The profile at the start; without one it is the first in the list.</summary>
    [JsonIgnore]
    public SkyOcclusionProfile? DefaultOcclusionProfiles { get; set; }

    public IReadOnlyList<SkyOcclusionProfile> OcclusionProfiles { get; init; } = [];

    /// <summary>A published one replaces it.</summary>
    public AutoCalibrationSettings Calibration { get; set; } = new();

    /// <summary>Whether each calibration leaves what it found as a picture, "mask.png" in the data folder. For developers.</summary>
    public bool DumpTxtrsOnCalibrate { get; init; }

    /// <summary>Whether creatures fade out towards the horizon.</summary>
    public bool IsHorizonFadeEnabled
    {
        get;
        set
        {
            field = value;
            FinalCombineMaterial.Set(ShaderKeys.KEYWORD_HORIZON_FADE, value);
        }
    } = true;

    /// <exception cref="DefinitionException">The file is missing, or something in it is wrong.</exception>
    public static TrelvaneSkyOcclusionSettings Load() => Definitions.Read<TrelvaneSkyOcclusionSettings>("ar/sky");
}
