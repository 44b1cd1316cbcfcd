namespace Nimbara.PlayerControls;

/// <summary>How the player steers the drone.</summary>
public sealed class LocalPlayerControlsSettings : ILocalSetting<V1.LocalSettings>
{
    public bool IsHorizontalDroneControlReversed { get; set; }
    public bool IsVerticalDroneControlReversed { get; set; }

    public bool Save(V1.LocalSettings state)
    {
        state.PlayerControlsSettings ??= new();
        state.PlayerControlsSettings.IsHorizontalDroneControlReversed = IsHorizontalDroneControlReversed;
        state.PlayerControlsSettings.IsVerticalDroneControlReversed = IsVerticalDroneControlReversed;
        return true;
    }

    public void Load(V1.LocalSettings state)
    {
        IsHorizontalDroneControlReversed = state.PlayerControlsSettings?.IsHorizontalDroneControlReversed ?? false;
        IsVerticalDroneControlReversed = state.PlayerControlsSettings?.IsVerticalDroneControlReversed ?? false;
    }
}
