namespace Trelvane.Core.Notification;

/// <summary>Keeps notifications while the game is closed.</summary>
public interface IPendingNotificationsSerializer
{
    void Serialize(IReadOnlyList<PendingNotification> notifications);

    /// <returns>Null when what was kept cannot be read.</returns>
    IReadOnlyList<INotification>? Deserialize(INotificationPlatform platform);
}
