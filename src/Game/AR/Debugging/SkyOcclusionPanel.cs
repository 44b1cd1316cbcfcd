namespace Trelvane.SkyOcclusion.Debugging;

/// <summary>Readings at the top and controls at the bottom, with the sky in between.</summary>
public sealed class SkyOcclusionPanel : Element
{
    public SkyOcclusionPanel(ArSession session, SkyOcclusionManager manager, SkyOcclusionCalibrationManager calibration, ScreenPass background) : base("Sky occlusion")
    {
        var title = new Label { Style = TextStyles.Small, Color = Color.White, Align = Side.Center, Fit = LabelFit.Shrink };
        var mode = new ToolChoice("Set Debug Mode");
        var camera = new CameraDebugUIMenu(manager, background, SkyOcclusionDebugImage.Chart(manager.OcclusionProfiles));
        var off = new DisableDebugUIMenu();
        SkyOcclusionDebugUIMenu[] menus = [camera, new ProfileDebugUIMenu(manager, calibration), off];
        var view = off.DebugUI = new SkyOcclusionDebugUI(session, manager) { TitleSummaryText = title, DebugDropdown = mode.DropDown, DebugMenus = menus };
        (Active, Margin) = (false, 0);
        Tags.Add(InputManager.UICanvasTag);
        Components.Add(new Canvas { Order = Layers.Debug - 20 });
        Components.Add(view);
        Children.Add(
        [
            new Element("Title") { Along = Side.Top, Size = new(0, 56), Components = { new Shape { Fill = Palette.Ink } }, Children = { new Element("Text") { Margin = new(16, 0), Components = { title } } } },
            camera.Images,
            new ToolPanel(760) { Head = { Active = true, Children = { mode } }, Body = { Children = { menus } } },
        ]);
    }
}
