namespace Trelvane.Core.Notification;

/// <summary>What the service asks of the operating system.</summary>
public interface INotificationPlatform
{
    /// <summary>One arrived while the game runs.</summary>
    event Action<INotification>? NotificationReceived;

    INotification CreateNotification();

    /// <summary>Hands it over; without an id it gets one.</summary>
    void ScheduleNotification(INotification notification);

    /// <summary>Takes back one that was not shown yet.</summary>
    void CancelNotification(int id);

    /// <summary>Removes one that is shown.</summary>
    void DismissNotification(int id);

    void CancelAllScheduledNotifications();

    void DismissAllDisplayedNotifications();

    /// <summary>The one whose tap opened the game, or null.</summary>
    INotification? GetNotificationTapIntent();

    void OnForeground();

    void OnBackground();

    /// <summary>Shows the system's page on the game's notifications.</summary>
    void OpenSettings();
}
