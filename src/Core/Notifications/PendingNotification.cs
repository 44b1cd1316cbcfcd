namespace Trelvane.Core.Notification;

/// <summary>A notification that waits in the service's queue.</summary>
public sealed class PendingNotification
{
    public PendingNotification(INotification notification)
    {
        ArgumentNullException.ThrowIfNull(notification);
        Notification = notification;
    }

    public INotification Notification { get; }

    /// <summary>Whether it is queued again when the player returns before it is due.</summary>
    public bool Reschedule { get; set; }
}
