namespace Nimbara.Engine;

/// <summary>Tells the player something at its time, also when the program is closed until then.</summary>
public sealed class NotificationCenter
{
    private readonly PhoneMemory memory;
    private readonly Func<bool> mayShow;
    private readonly Dictionary<string, string> channels = [];
    private readonly List<ScheduledNotification> shown = [];

    internal NotificationCenter(PhoneMemory memory, Func<bool> mayShow)
    {
        (this.memory, this.mayShow) = (memory, mayShow);
        while (TakeDue() is not null)
        {
            // It came while the program was closed, so the program does not hear of it.
        }
    }

    /// <summary>Those still to come, the next one first.</summary>
    public IReadOnlyList<ScheduledNotification> Scheduled => memory.Notifications;

    /// <summary>Those that came and were neither tapped nor dismissed.</summary>
    public IReadOnlyList<ScheduledNotification> Shown => shown;

    /// <summary>The one whose tap opened the program, or null.</summary>
    public ScheduledNotification? OpenedBy { get; set; }

    /// <summary>On the main thread, when one is due while the program runs.</summary>
    public event Action<ScheduledNotification>? Delivered;

    /// <summary>Names a kind of notification for the player.</summary>
    public void RegisterChannel(string id, string name, string description) => channels[id] = name;

    public string ChannelName(string id) => channels.GetValueOrDefault(id, "");

    /// <summary>Takes the place of an earlier one with the same number.</summary>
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

    /// <summary>What the player's tap on a notification does.</summary>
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
