namespace Trelvane.Core.Notification;

/// <summary>
/// Notifications on the player's own device. While the game is looked at they wait here; the operating system
/// gets them when the player leaves, and gives them back on return.
/// </summary>
public abstract class NotificationService<T> : Singleton<T> where T : Component
{
    private const string DefaultFile = "notifications.bin";

    /// <summary>What would come sooner after the player left is not worth the disturbance.</summary>
    protected static readonly TimeSpan MinimumNotificationTime = TimeSpan.FromSeconds(2);

    private readonly List<PendingNotification> pending = [];
    private bool inForeground = true;

    /// <summary>A queued notification arrived while the game is looked at.</summary>
    public event Action<PendingNotification>? NotificationDelivered;

    /// <summary>The time of a queued notification passed while the game is looked at.</summary>
    public event Action<PendingNotification>? NotificationExpired;

    public OperationSettings Settings { get; init; } = OperationSettings.All;

    /// <summary>Numbers the notifications that the operating system gets, unless one of them has no number.</summary>
    public bool AutoBadge { get; init; } = true;

    public IPendingNotificationsSerializer? Serializer { get; set; }

    public bool Initialized => Platform is not null;

    public IReadOnlyList<PendingNotification> PendingNotifications => pending;

    protected AndroidNotificationsPlatform? Platform { get; private set; }

    // Asked in every frame, where HasFlag would leave a box behind.
    private bool Queues => (Settings & OperationSettings.Queue) != 0;

    /// <param name="channels">The first one is for notifications that name none.</param>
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

    /// <summary>Exactly one of the three is called, with the permission's name; it may be before this returns.</summary>
    public static void RequestNotificationPermission(
        Action<string>? onGranted, Action<string>? onDenied, Action<string>? onDeniedAndDontAskAgain) =>
        AndroidNotificationsPlatform.RequestNotificationPermission(onGranted, onDenied, onDeniedAndDontAskAgain);

    public virtual INotification CreateNotification() => Ready("create notification").CreateNotification();

    /// <summary>Queues a notification; one without a time goes to the operating system at once.</summary>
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

    /// <summary>Removes one that the player sees outside the game.</summary>
    public void DismissNotification(int notificationId) => Ready("dismiss notification").DismissNotification(notificationId);

    public void DismissAllNotifications() => Ready("dismiss all notifications").DismissAllDisplayedNotifications();

    /// <summary>The one whose tap opened the game, or null.</summary>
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

    /// <summary>The icon shows how many notifications have come since the player left.</summary>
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

    /// <summary>The last one in the queue whose time has passed.</summary>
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

    /// <summary>A number from the clock that no queued notification has, since an equal one would replace it.</summary>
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
