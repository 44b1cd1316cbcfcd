namespace Trelvane.Core.Notification.Android;

/// <summary>Passes notifications to Android, and asks for the permission to show them.</summary>
public sealed class AndroidNotificationsPlatform : INotificationPlatform, IDisposable
{
    public const string ANDROID_PERMISSION_NOTIFICATION = Permissions.PostNotifications;

    /// <summary>Older versions need no permission.</summary>
    public const int ANDROID_API_POST_NOTIFICATIONS_PERMISSION_REQUIRED = 33;

    private const string SettingsPage = "android.settings.APP_NOTIFICATION_SETTINGS";

    public AndroidNotificationsPlatform(params NotificationChannel[] channels)
    {
        DefaultChannelId = channels is [var first, ..] ? first.Id : "";
        Device.Notifications.Delivered += OnDelivered;
    }

    public event Action<INotification>? NotificationReceived;

    public string DefaultChannelId { get; }

    public static bool HasNotificationPermission() =>
        Device.ApiLevel < ANDROID_API_POST_NOTIFICATIONS_PERMISSION_REQUIRED
        || Device.Permissions.Has(ANDROID_PERMISSION_NOTIFICATION);

    /// <summary>Calls the callback for the player's answer with the name of the permission, or right away if it is already granted.</summary>
    public static void RequestNotificationPermission(
        Action<string>? onGranted, Action<string>? onDenied, Action<string>? onDeniedAndDontAskAgain)
    {
        if (HasNotificationPermission())
            Answer(PermissionAnswer.Granted);
        else
            Device.Permissions.Request(ANDROID_PERMISSION_NOTIFICATION, Answer);

        void Answer(PermissionAnswer answer) => (answer switch
        {
            PermissionAnswer.Granted => onGranted,
            PermissionAnswer.Denied => onDenied,
            _ => onDeniedAndDontAskAgain,
        })?.Invoke(ANDROID_PERMISSION_NOTIFICATION);
    }

    public INotification CreateNotification() => new AndroidNotification { DeliveredChannel = DefaultChannelId };

    public void ScheduleNotification(INotification notification)
    {
        ArgumentNullException.ThrowIfNull(notification);
        if (notification is not AndroidNotification android)
            throw new InvalidOperationException("Notification must be for Android platform");
        android.Id ??= Chance.Range(1, int.MaxValue);
        Device.Notifications.Schedule(new ScheduledNotification(android.Id.Value, android.DeliveredChannel ?? "",
            android.Title ?? "", android.Body ?? "", android.DeliveryTime!.Value, android.Data ?? "", android.BadgeNumber, android.SmallIcon ?? "", android.LargeIcon ?? ""));
        android.OnScheduled();
    }

    public void CancelNotification(int id) => Device.Notifications.Cancel(id);

    public void DismissNotification(int id) => Device.Notifications.Dismiss(id);

    public void CancelAllScheduledNotifications() => Device.Notifications.CancelAll();

    public void DismissAllDisplayedNotifications() => Device.Notifications.DismissAll();

    public INotification? GetNotificationTapIntent() =>
        Device.Notifications.OpenedBy is { } tapped ? new AndroidNotification(tapped) : null;

    public void OnForeground() { }

    public void OnBackground() { }

    public void OpenSettings() => Device.Pages.Show(SettingsPage);

    public void Dispose() => Device.Notifications.Delivered -= OnDelivered;

    private void OnDelivered(ScheduledNotification notification) =>
        NotificationReceived?.Invoke(new AndroidNotification(notification));
}
