namespace Trelvane.SkyOcclusion;

/// <summary>The names of the sky shaders' parameters.</summary>
public static class ShaderKeys
{
    public const string KEYWORD_OCCLUSION_DEBUG = "DEBUG_OCCLUSION";
    public const string KEYWORD_HORIZON_FADE = "HORZNFADE";
    public const string IS_PORTRAIT = "_isPortrait";
    public const string CAMERA_FEED = "_CameraFeed";
    public const string CAMERA_SCREEN_ASPECT_RATIO_FACTOR = "_cameraToScreenAspectRatioFactor";
    public const string CAM_MATRIX_INV_VP = "_invCameraVPMatrix";
    public const string GAMMA_POWER_VALUE = "_gammaPowValue";
    public const string IMG_BRIGHTNESS = "_imgBrightness";
    public const string IMG_CONTRAST = "_imgContrast";
    public const string SKY_OCCLUSION_MODE = "_occlusionMode";
    public const string SKY_OVERRIDE_BACKGROUND = "_OverrideBackground";
    public const string SKY_PROFILE_OCCLUSION_DISTANCE = "_OcclusionDistance";
    public const string SKY_PROFILE_SKY_COLOUR = "_SkyColor";
    public const string SKY_PROFILE_SKY_COLOUR_SD = "_SkyColorSD";

    /// <summary>Replaced by calibration.</summary>
    public const string SKY_PROFILE_CLOUD_COLOUR = "_CloudColor";
    public const string SKY_PROFILE_CLOUD_COLOUR_SD = "_CloudColorSD";
    public const string SKY_PROFILE_MASK_BLACK = "_MaskBlack";
    public const string SKY_PROFILE_MASK_WHITE = "_MaskWhite";
    public const string SKY_PROFILE_MASK_GAMMA = "_MaskGamma";
    public const string SKY_PROFILE_FOG_COLOUR = "_FogColor";
    public const string SKY_PROFILE_FOG_PARAM = "_FogParam";
}
