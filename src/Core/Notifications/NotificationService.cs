namespace Trelvane.Core.Notification;

/// <summary>
/// Local notifications. While the game is in the foreground they wait in a queue. They are passed to the operating system
/// when the player leaves, and taken back on return.
/// </summary>
public abstract class NotificationService<T> : Singleton<T> where T : Component
{
    private const string DefaultFile = "notifications.bin";

    /// <summary>Notifications that are due earlier after the player left are dropped.</summary>
    protected static readonly TimeSpan MinimumNotificationTime = TimeSpan.FromSeconds(2);

    private readonly List<PendingNotification> pending = [];
    private bool inForeground = true;

    /// <summary>A queued notification arrived while the game is in the foreground.</summary>
    public event Action<PendingNotification>? NotificationDelivered;

    /// <summary>A queued notification became due while the game is in the foreground.</summary>
    public event Action<PendingNotification>? NotificationExpired;

    public OperationSettings Settings { get; init; } = OperationSettings.All;

    /// <summary>Whether to set badge numbers automatically, which requires that all notifications have one.</summary>
    public bool AutoBadge { get; init; } = true;

    public IPendingNotificationsSerializer? Serializer { get; set; }

    public bool Initialized => Platform is not null;

    public IReadOnlyList<PendingNotification> PendingNotifications => pending;

    protected AndroidNotificationsPlatform? Platform { get; private set; }

    // Not HasFlag, because that would allocate memory in every frame.
    private bool Queues => (Settings & OperationSettings.Queue) != 0;

    /// <param name="channels">The first one is the default.</param>
    public bool Initialize(NotificationChannel[] channels)
    {
        if (Initialized)
            return true;
        Platform = new AndroidNotificationsPlatform(channels);
        Platform.NotificationReceived += OnNotificationReceived;
        Serializer ??= new DefaultSerializer(Path.Combine(App.DataFolder, DefaultFile));
        ReturnToForeground(Platform);
        return true;
    }

    public static bool HasNotificationPermission() => AndroidNotificationsPlatform.HasNotificationPermission();

    /// <summary>Calls exactly one of the callbacks with the name of the permission, possibly before returning.</summary>
    public static void RequestNotificationPermission(
        Action<string>? onGranted, Action<string>? onDenied, Action<string>? onDeniedAndDontAskAgain) =>
        AndroidNotificationsPlatform.RequestNotificationPermission(onGranted, onDenied, onDeniedAndDontAskAgain);

    public virtual INotification CreateNotification() => Ready("create notification").CreateNotification();

    /// <summary>Queues a notification, or passes it to the operating system right away if it has no time.</summary>
    public virtual PendingNotification? ScheduleNotification(INotification? notification)
    {
        var platform = Ready("schedule notification");
        if (notification is null)
            return null;
        if (!Queues || notification.DeliveryTime is null)
            platform.ScheduleNotification(notification);
        else
            notification.Id ??= FreeId();
        var queued = new PendingNotification(notification);
        pending.Add(queued);
        return queued;
    }

    public void CancelNotification(int notificationId)
    {
        Ready("cancel notification").CancelNotification(notificationId);
        if (FindPending(notificationId) is { } queued)
            pending.Remove(queued);
    }

    public void CancelAllNotifications()
    {
        Ready("cancel all notifications").CancelAllScheduledNotifications();
        pending.Clear();
    }

    /// <summary>Removes a notification that is already shown.</summary>
    public void DismissNotification(int notificationId) => Ready("dismiss notification").DismissNotification(notificationId);

    public void DismissAllNotifications() => Ready("dismiss all notifications").DismissAllDisplayedNotifications();

    /// <summary>The notification that the player tapped to open the game, or null.</summary>
    public INotification? GetLastNotification() => Ready("get last notification").GetNotificationTapIntent();

    public virtual void OpenSettings() => Platform?.OpenSettings();

    protected override void OnUpdate()
    {
        while (Queues && FindOverdue() is { } expired)
        {
            pending.Remove(expired);
            NotificationExpired?.Invoke(expired);
        }
    }

    protected override void OnFocusChanged(bool focused)
    {
        if (Platform is not { } platform)
            return;
        inForeground = focused;
        Log.Info($"Focus: {focused}");
        if (focused)
            ReturnToForeground(platform);
        else
            LeaveForeground(platform);
    }

    protected override void OnDestroyed()
    {
        if (Platform is { } platform)
        {
            platform.NotificationReceived -= OnNotificationReceived;
            platform.Dispose();
            inForeground = false;
        }

        base.OnDestroyed();
    }

    private void OnNotificationReceived(INotification notification)
    {
        if (!inForeground || FindPending(notification.Id) is not { } queued)
            return;
        NotificationDelivered?.Invoke(queued);
        pending.Remove(queued);
    }

    private void LeaveForeground(INotificationPlatform platform)
    {
        platform.OnBackground();
        if (Queues)
            HandOver(platform);
        Serializer?.Serialize(pending.FindAll(OutlivesReturn));
    }

    private void HandOver(INotificationPlatform platform)
    {
        var soonest = Clock.Now + MinimumNotificationTime;
        pending.RemoveAll(queued => !queued.Notification.Scheduled && queued.Notification.DeliveryTime < soonest);

        var numbered = AutoBadge && pending.TrueForAll(queued => queued.Notification.BadgeNumber is not null);
        if (numbered)
            NumberByTime();
        foreach (var queued in pending)
        {
            if (!queued.Notification.Scheduled)
                platform.ScheduleNotification(queued.Notification);
        }

        if (!numbered)
            return;
        foreach (var queued in pending)
        {
            if (queued.Notification.DeliveryTime is not null)
                queued.Notification.BadgeNumber = null;
        }
    }

    /// <summary>Sets the badge numbers, so that the icon counts the notifications since the player left.</summary>
    private void NumberByTime()
    {
        PendingNotification[] byTime = [.. pending.OrderBy(queued => queued.Notification.DeliveryTime ?? DateTime.MaxValue)];
        pending.Clear();
        pending.AddRange(byTime);
        var number = 0;
        foreach (var queued in pending)
        {
            if (queued.Notification is { DeliveryTime: not null, Scheduled: false } notification)
                notification.BadgeNumber = ++number;
        }
    }

    private bool OutlivesReturn(PendingNotification queued) =>
        queued.Notification.Scheduled
        && (!Settings.HasFlag(OperationSettings.ClearQueueOnForeground)
            || (Settings.HasFlag(OperationSettings.RescheduleAfterClear)
                && queued is { Reschedule: true, Notification.DeliveryTime: not null }));

    private void ReturnToForeground(INotificationPlatform platform)
    {
        pending.Clear();
        platform.OnForeground();
        var kept = Serializer?.Deserialize(platform) ?? [];
        if (platform.GetNotificationTapIntent()?.Id is { } tapped)
            platform.DismissNotification(tapped);

        var clears = Settings.HasFlag(OperationSettings.ClearQueueOnForeground);
        if (clears)
            platform.CancelAllScheduledNotifications();
        if (clears && !Settings.HasFlag(OperationSettings.RescheduleAfterClear))
            return;
        foreach (var notification in kept)
        {
            if (notification.DeliveryTime <= Clock.Now)
                continue;
            if (!clears)
                pending.Add(new PendingNotification(notification));
            else if (ScheduleNotification(notification) is { } queued)
                queued.Reschedule = true;
        }
    }

    /// <summary>The last overdue notification in the queue.</summary>
    private PendingNotification? FindOverdue()
    {
        for (var i = pending.Count - 1; i >= 0; i--)
        {
            if (pending[i].Notification.DeliveryTime < Clock.Now)
                return pending[i];
        }

        return null;
    }

    private PendingNotification? FindPending(int? id) => pending.Find(queued => queued.Notification.Id == id);

    /// <summary>Derives an id from the clock that is not in use yet, because equal ids would replace each other.</summary>
    private int FreeId()
    {
        var id = Clock.Now.Ticks.GetHashCode() & int.MaxValue;
        while (FindPending(id) is not null)
            id = (id + 1) & int.MaxValue;
        return id;
    }

    private AndroidNotificationsPlatform Ready(string toDo) =>
        Platform ?? throw new InvalidOperationException($"Cannot {toDo} before being initialized");
}
