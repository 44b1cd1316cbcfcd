namespace Trelvane.SkyOcclusion;

/// <summary>What is shown of the camera's picture. All but <see cref="Normal"/> are for those who tune the search for the sky.</summary>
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
