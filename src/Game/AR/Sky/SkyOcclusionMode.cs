namespace Trelvane.SkyOcclusion;

/// <summary>How the camera's picture is shown. All modes but <see cref="Normal"/> are for tuning the sky detection.</summary>
public enum SkyOcclusionMode
{
    Off = 0,
    Normal = 1,
    OcclusionMaskOverlay = 2,
    MaskOutSky = 3,
    MaskOutNotSky = 4,
    PixelInfoOverlay = 5,
    EntityHatching = 6,
    SobelEdgeDetection = 7,
    HSVBrightness = 8,
    YCbCrColourSpace = 9,
    ValidSkyConfidence = 10,
}
