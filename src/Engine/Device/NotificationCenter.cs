namespace Nimbara.Engine;

/// <summary>Shows notifications when they are due, even if the program has been closed since.</summary>
public sealed class NotificationCenter
{
    private readonly PhoneMemory memory;
    private readonly Func<bool> mayShow;
    private readonly List<ScheduledNotification> shown = [];

    internal NotificationCenter(PhoneMemory memory, Func<bool> mayShow)
    {
        (this.memory, this.mayShow) = (memory, mayShow);
        while (TakeDue() is not null)
        {
            // Shown while the program was closed, so it is not reported.
        }
    }

    /// <summary>The ones that are not due yet, the next one first.</summary>
    public IReadOnlyList<ScheduledNotification> Scheduled => memory.Notifications;

    /// <summary>The ones that have been neither tapped nor dismissed.</summary>
    public IReadOnlyList<ScheduledNotification> Shown => shown;

    /// <summary>The one whose tap opened the program, or null.</summary>
    public ScheduledNotification? OpenedBy { get; set; }

    /// <summary>One was shown while the program runs. Raised on the main thread.</summary>
    public event Action<ScheduledNotification>? Delivered;

    /// <summary>Replaces an earlier one with the same id.</summary>
    public void Schedule(ScheduledNotification notification)
    {
        memory.Notifications.RemoveAll(other => other.Id == notification.Id);
        var later = memory.Notifications.FindIndex(other => other.At > notification.At);
        memory.Notifications.Insert(later < 0 ? memory.Notifications.Count : later, notification);
        memory.Change();
    }

    public void Cancel(int id)
    {
        if (memory.Notifications.RemoveAll(notification => notification.Id == id) > 0)
            memory.Change();
    }

    public void CancelAll()
    {
        memory.Notifications.Clear();
        memory.Change();
    }

    public void Dismiss(int id) => shown.RemoveAll(notification => notification.Id == id);

    public void DismissAll() => shown.Clear();

    /// <summary>The player has tapped on a notification.</summary>
    public void Open(ScheduledNotification notification)
    {
        Dismiss(notification.Id);
        OpenedBy = notification;
    }

    internal void Advance()
    {
        while (TakeDue() is { } due)
        {
            if (shown.Contains(due))
                Guard.Tell(Delivered, due);
        }
    }

    private ScheduledNotification? TakeDue()
    {
        if (memory.Notifications.Find(IsDue) is not { } due)
            return null;
        memory.Notifications.Remove(due);
        memory.Change();
        if (mayShow())
            shown.Add(due);
        return due;
    }

    private static bool IsDue(ScheduledNotification notification) =>
        notification.At <= (notification.At.Kind == DateTimeKind.Utc ? Clock.UtcNow : Clock.Now);
}
