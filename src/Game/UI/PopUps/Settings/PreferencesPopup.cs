using Nimbara.Events;
using Nimbara.Notifications;
using Nimbara.State;
using static Nimbara.Notifications.Configuration.NotificationConfiguration;
using static Nimbara.Generated.V1.LocalSettings;

namespace Nimbara.UI.PopUps;

/// <summary>What the player wants of the phone: notifications, battery, steering. Every change is kept at once.</summary>
public sealed class PreferencesPopup : Component
{
    private readonly LocalSettingsManager settings = LocalSettingsManager.Instance!;

    public required Toggle NotifyEnabled { get; init; }

    public required Toggle NotifyOnEnergyReplenished { get; init; }

    public required Toggle NotifyOnGeneratorReplenished { get; init; }

    public required Toggle NotifyOnChestReady { get; init; }

    public required Toggle BatterySaverToggle { get; init; }

    public required Toggle ReverseHorizontalDroneControls { get; init; }

    public required Toggle ReverseVerticalDroneControls { get; init; }

    /// <summary>Says that the phone lets no notifications through, and does not ask again.</summary>
    public required SceneObject WarningDialog { get; init; }

    public required Button WarningDialogSettingsButton { get; init; }

    protected override void OnEnabled()
    {
        NotifyEnabled.SetQuietly(settings.Notifications.Enabled);
        NotifyOnEnergyReplenished.SetQuietly(settings.Notifications.EnergyReplenished);
        NotifyOnGeneratorReplenished.SetQuietly(settings.Notifications.ProducerReplenished);
        NotifyOnChestReady.SetQuietly(settings.Notifications.ChestReady);
        BatterySaverToggle.SetQuietly(settings.Performance.IsBatterySaverEnabled);
        ReverseHorizontalDroneControls.SetQuietly(settings.PlayerControls.IsHorizontalDroneControlReversed);
        ReverseVerticalDroneControls.SetQuietly(settings.PlayerControls.IsVerticalDroneControlReversed);
        ShowWarning();

        NotifyEnabled.Changed += OnNotifyEnabledChanged;
        NotifyOnEnergyReplenished.Changed += OnNotifyOnEnergyReplenishedChanged;
        NotifyOnGeneratorReplenished.Changed += OnNotifyOnGeneratorReplenishedChanged;
        NotifyOnChestReady.Changed += OnNotifyOnChestReadyChanged;
        BatterySaverToggle.Changed += OnBatterySaverChanged;
        ReverseHorizontalDroneControls.Changed += OnHorizontalDroneControlsReversed;
        ReverseVerticalDroneControls.Changed += OnVerticalDroneControlsReversed;
        WarningDialogSettingsButton.Clicked.Add(OnOpenSettings);
    }

    protected override void OnDisabled()
    {
        NotifyEnabled.Changed -= OnNotifyEnabledChanged;
        NotifyOnEnergyReplenished.Changed -= OnNotifyOnEnergyReplenishedChanged;
        NotifyOnGeneratorReplenished.Changed -= OnNotifyOnGeneratorReplenishedChanged;
        NotifyOnChestReady.Changed -= OnNotifyOnChestReadyChanged;
        BatterySaverToggle.Changed -= OnBatterySaverChanged;
        ReverseHorizontalDroneControls.Changed -= OnHorizontalDroneControlsReversed;
        ReverseVerticalDroneControls.Changed -= OnVerticalDroneControlsReversed;
        WarningDialogSettingsButton.Clicked.Remove(OnOpenSettings);
    }

    /// <summary>The player may come back from the phone's own settings.</summary>
    protected override void OnFocusChanged(bool focused)
    {
        if (!focused)
            return;
        if (settings.NotificationOsPermission == NotificationOsPermission.DENIED_AND_DONT_ASK_AGAIN && NotificationService.HasNotificationPermission())
        {
            settings.NotificationOsPermission = NotificationOsPermission.GRANTED;
            settings.Save();
        }

        ShowWarning();
    }

    private void ShowWarning() => WarningDialog.Active = settings.NotificationOsPermission == NotificationOsPermission.DENIED_AND_DONT_ASK_AGAIN;

    /// <summary>Without the phone's permission the switch means nothing, so that is asked for first.</summary>
    private void OnNotifyEnabledChanged(bool enabled)
    {
        if (enabled && NotificationService.Instance is { Initialized: false } && !NotificationService.HasNotificationPermission())
        {
            NotificationService.RequestNotificationPermission(
                _ => TakeAnswer(NotificationOsPermission.GRANTED),
                _ => TakeAnswer(NotificationOsPermission.DENIED),
                _ => TakeAnswer(NotificationOsPermission.DENIED_AND_DONT_ASK_AGAIN));
            return;
        }

        Set(Configurations.Enabled, enabled);
    }

    private void TakeAnswer(NotificationOsPermission answer)
    {
        var isGranted = answer == NotificationOsPermission.GRANTED;
        if (!isGranted)
            NotifyEnabled.SetQuietly(false);
        settings.NotificationOsPermission = answer;
        Set(Configurations.Enabled, isGranted);
    }

    private void OnNotifyOnEnergyReplenishedChanged(bool enabled) => Set(Configurations.EnergyReplenished, enabled);

    private void OnNotifyOnGeneratorReplenishedChanged(bool enabled) => Set(Configurations.ProducerReplenished, enabled);

    private void OnNotifyOnChestReadyChanged(bool enabled) => Set(Configurations.ChestReady, enabled);

    private void Set(Configurations kind, bool enabled)
    {
        settings.Notifications[kind] = enabled;
        settings.Save();
        EventManager.TriggerEvent(new NotificationSettingsEvent(kind, enabled));
    }

    private void OnBatterySaverChanged(bool enabled)
    {
        settings.Performance.IsBatterySaverEnabled = enabled;
        settings.Save();
        EventManager.TriggerEvent(new BatterySaverSettingsEvent(enabled));
    }

    private void OnHorizontalDroneControlsReversed(bool enabled)
    {
        settings.PlayerControls.IsHorizontalDroneControlReversed = enabled;
        TellDroneControls();
    }

    private void OnVerticalDroneControlsReversed(bool enabled)
    {
        settings.PlayerControls.IsVerticalDroneControlReversed = enabled;
        TellDroneControls();
    }

    private void TellDroneControls()
    {
        settings.Save();
        EventManager.TriggerEvent(new DroneControlsReversedEvent(
            settings.PlayerControls.IsHorizontalDroneControlReversed, settings.PlayerControls.IsVerticalDroneControlReversed));
    }

    private static void OnOpenSettings() => NotificationService.Instance?.OpenSettings();
}
