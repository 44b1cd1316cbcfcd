namespace Nimbara.Events;

/// <summary>The player switched a kind of notification on or off.</summary>
public sealed class NotificationSettingsEvent(NotificationConfiguration.Configurations configuration, bool enabled)
    : UserSettingsEvent
{
    public NotificationConfiguration.Configurations Configuration { get; set; } = configuration;
    public bool Enabled { get; set; } = enabled;
}

/// <summary>The player switched battery saving on or off.</summary>
public sealed class BatterySaverSettingsEvent(bool isEnabled) : UserSettingsEvent
{
    public bool IsEnabled { get; set; } = isEnabled;
}

/// <summary>The player's choice of inverted horizontal and vertical drone steering.</summary>
public sealed class DroneControlsReversedEvent(bool isHorizontalDroneControlsReversed, bool isVertialDroneControlsReversed)
    : UserSettingsEvent
{
    public bool IsHorizontalDroneControlsReversed { get; set; } = isHorizontalDroneControlsReversed;
    public bool IsVerticalDroneControlsReversed { get; set; } = isVertialDroneControlsReversed;
}
