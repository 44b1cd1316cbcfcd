namespace Trelvane.Core.Notification;

/// <summary>How much a notification disturbs.</summary>
public enum NotificationStyle
{
    None = 0,
    NoSound = 2,
    Default = 3,
    Popup = 4,
}

/// <summary>What a locked screen shows.</summary>
public enum PrivacyMode
{
    Secret = -1,
    Private = 0,
    Public = 1,
}

/// <summary>A kind of notification that players can switch off by itself in the system's settings.</summary>
/// <param name="HighPriority">Shown even when the player does not want to be disturbed.</param>
/// <param name="VibrationPattern">Milliseconds, off and on by turns.</param>
public readonly record struct NotificationChannel(
    string Id,
    string Name,
    string Description,
    NotificationStyle Style = NotificationStyle.Popup,
    bool ShowsBadge = true,
    bool ShowLights = false,
    bool Vibrates = true,
    bool HighPriority = false,
    PrivacyMode Privacy = PrivacyMode.Public,
    long[]? VibrationPattern = null);
