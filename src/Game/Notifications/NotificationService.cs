namespace Nimbara.Notifications;

/// <summary>The game's notifications. Until the player and the phone both want them, it only waits for the player's switch.</summary>
public sealed class NotificationService : NotificationService<NotificationService>
{
    private const string ChannelId = "nimbara_channel0";
    private const string ChannelName = "Default Nimbara Channel";
    private const string ChannelDescription = "General Notifications";

    private static readonly NotificationChannel[] notificationChannels =
        [new(ChannelId, ChannelName, ChannelDescription)];

    /// <returns>Whether notifications can come now.</returns>
    public bool Initialize()
    {
        if (Initialized)
            return true;
        if (LocalSettingsManager.Instance is not { Notifications.Enabled: true } settings)
            return false;
        if (HasNotificationPermission())
            return Initialize(notificationChannels);
        settings.Notifications.Enabled = false;
        settings.Save();
        return false;
    }

    /// <summary>The phone's page has the game's channel only once that is registered.</summary>
    public override void OpenSettings()
    {
        Initialize(notificationChannels);
        base.OpenSettings();
    }

    protected override void OnEnabled() => EventManager.SubscribeEventListener<NotificationSettingsEvent>(OnNotificationSettingsEvent);

    protected override void OnDisabled() => EventManager.UnsubscribeEventListener<NotificationSettingsEvent>(OnNotificationSettingsEvent);

    private void OnNotificationSettingsEvent(NotificationSettingsEvent e)
    {
        if (e is { Configuration: NotificationConfiguration.Configurations.Enabled, Enabled: true })
            Initialize();
    }
}
