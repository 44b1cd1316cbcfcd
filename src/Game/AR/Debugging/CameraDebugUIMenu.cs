namespace Trelvane.SkyOcclusion.Debugging;

/// <summary>Controls for the camera's picture, and for how it is shown.</summary>
public sealed class CameraDebugUIMenu : SkyOcclusionDebugUIMenu
{
    private readonly Material debugCameraViewMaterial = new(PreviewShaders.Feed);

    /// <param name="manager">Knows the camera's picture.</param>
    /// <param name="background">Combines it with the giants.</param>
    /// <param name="debugImages">Can take its place.</param>
    public CameraDebugUIMenu(SkyOcclusionManager manager, ScreenPass background, params SkyOcclusionDebugImage[] debugImages) : base("Camera Config")
    {
        Images = new Element("Camera images")
        {
            Active = false, At = Side.TopLeft, Size = new(0, 510), Offset = new(24, -72), Components = { new Row { Spacing = 16, FitWidth = true } },
            Children =
            {
                Image("Camera Feed", new CameraPreview(debugCameraViewMaterial)),
                Image("Occlusion Mask", new CameraPreview(new Material(PreviewShaders.OcclusionMask)) { Prepare = material => ShowMask(material, manager) }),
                Image("Calibration Map", new CameraPreview(new Material(PreviewShaders.Brightness)) { Prepare = material => ShowColours(material, manager) }),
            },
        };
        AddChoice("Image Source", ["Camera Feed", .. debugImages.Select(static image => image.Name)], 0, index =>
        {
            manager.UseCameraFeed = index == 0;
            if (index > 0)
                manager.OverrideCameraImageUpdated(debugImages[index - 1].texture);
        });
        var resolution = Place(new ToolChoice("Resolution", "Camera Res"));
        resolution.Components.Add(new CameraConfigController(resolution.DropDown));
        AddChoice("Debug Modes", Enum.GetNames<SkyOcclusionMode>(), (int)SkyOcclusionMode.Normal, mode => manager.OcclusionMode = (SkyOcclusionMode)mode);
        AddSlider("Overlay", 1, 0, 1, strength => manager.FinalCombineMaterial.Set("_debugMaskStrength", strength));
        Place(new ToolToggle("AR Background", isOn: true)).Toggle.Changed += isOn => background.IsActive = isOn;
        Place(new ToolToggle("Debug Camera")).Toggle.Changed += isOn => Images.Active = isOn;
        AddAdjustments(debugCameraViewMaterial);
        AddSlider("Edge Thk", 2, 0, 10, static thickness => Material.Global.Set("_noiseThickness", thickness));
    }

    /// <summary>The preview images, which stay when another menu is opened.</summary>
    public Element Images { get; }

    private static void ShowMask(Material material, SkyOcclusionManager manager)
    {
        if (manager.FinalCombineMaterial.GetTexture("seen") is { } seen)
            material.Set("seen", seen);
    }

    private static void ShowColours(Material material, SkyOcclusionManager manager)
    {
        if (manager.CurrentOcclusionProfile is not { } profile)
            return;
        material.Set(ShaderKeys.SKY_PROFILE_SKY_COLOUR, profile.SkyColor);
        material.Set(ShaderKeys.SKY_PROFILE_CLOUD_COLOUR, profile.CloudColor);
    }

    private static Element Image(string name, CameraPreview preview) => new(name)
    {
        Size = new(256, 510), Components = { preview },
        Children =
        {
            new Element("Name") { Along = Side.Top, Size = new(0, 44), Components = { new Label(name) { Style = TextStyles.Small, Color = Color.White, Contour = new(6, Palette.Ink) } } },
            new Element("Picture") { Margin = new(0, 50, 0, 4), Components = { preview.Picture } },
        },
    };
}
