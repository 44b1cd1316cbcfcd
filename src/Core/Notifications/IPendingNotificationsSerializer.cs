namespace Trelvane.Core.Notification;

/// <summary>Stores notifications while the game is closed.</summary>
public interface IPendingNotificationsSerializer
{
    void Serialize(IReadOnlyList<PendingNotification> notifications);

    /// <returns>Null if the stored notifications cannot be read.</returns>
    IReadOnlyList<INotification>? Deserialize(INotificationPlatform platform);
}
