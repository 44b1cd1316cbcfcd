namespace Trelvane.SkyOcclusion.Debugging;

/// <summary>Closes the debug interface when it is chosen.</summary>
public sealed class DisableDebugUIMenu() : SkyOcclusionDebugUIMenu("Disable Debug UI")
{
    public SkyOcclusionDebugUI? DebugUI { get; set; }

    protected override void OnShow()
    {
        DebugUI?.DebugDropdown.Value = 0;
        DebugUI?.ToggleDebugUI(false);
    }
}
