namespace Trelvane.SkyOcclusion.Debugging;

/// <summary>The way out.</summary>
public sealed class DisableDebugUIMenu() : SkyOcclusionDebugUIMenu("Disable Debug UI")
{
    public SkyOcclusionDebugUI? DebugUI { get; set; }

    protected override void OnShow()
    {
        DebugUI?.DebugDropdown.Value = 0;
        DebugUI?.ToggleDebugUI(false);
    }
}
