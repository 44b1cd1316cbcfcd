namespace Trelvane.Core.Notification;

/// <summary>The notifications of the operating system.</summary>
public interface INotificationPlatform
{
    /// <summary>A notification arrived while the game is running.</summary>
    event Action<INotification>? NotificationReceived;

    INotification CreateNotification();

    /// <summary>Schedules a notification, and gives it an id if it has none.</summary>
    void ScheduleNotification(INotification notification);

    /// <summary>Cancels a notification that was not shown yet.</summary>
    void CancelNotification(int id);

    /// <summary>Removes a notification that is shown.</summary>
    void DismissNotification(int id);

    void CancelAllScheduledNotifications();

    void DismissAllDisplayedNotifications();

    /// <summary>The notification that the player tapped to open the game, or null.</summary>
    INotification? GetNotificationTapIntent();

    void OnForeground();

    void OnBackground();

    /// <summary>Opens the system's settings for the game's notifications.</summary>
    void OpenSettings();
}
