namespace Trelvane.Core.Notification;

/// <summary>A notification in the service's queue.</summary>
public sealed class PendingNotification
{
    public PendingNotification(INotification notification)
    {
        ArgumentNullException.ThrowIfNull(notification);
        Notification = notification;
    }

    public INotification Notification { get; }

    /// <summary>Whether it returns to the queue if the player comes back before it is due.</summary>
    public bool Reschedule { get; set; }
}
