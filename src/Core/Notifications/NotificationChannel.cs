namespace Trelvane.Core.Notification;

/// <summary>How intrusive a notification is.</summary>
public enum NotificationStyle
{
    None = 0,
    NoSound = 2,
    Default = 3,
    Popup = 4,
}

/// <summary>What the lock screen shows.</summary>
public enum PrivacyMode
{
    Secret = -1,
    Private = 0,
    Public = 1,
}

/// <summary>A category of notifications that players can turn off in the system's settings.</summary>
/// <param name="HighPriority">Whether notifications are shown in "do not disturb" mode.</param>
/// <param name="VibrationPattern">Alternating pauses and vibrations in milliseconds.</param>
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
