using static Nimbara.Notifications.Configuration.NotificationConfiguration;
using static Nimbara.Generated.V1.LocalSettings;

namespace Nimbara.UI.PopUps;

/// <summary>Settings that concern the phone: notifications, battery, steering. Every change is saved at once.</summary>
public sealed class PreferencesPopup : Component
{
    private readonly LocalSettingsManager settings = LocalSettingsManager.Instance!;
    private readonly List<(Toggle Toggle, Action<bool> Changed)> bindings = [];

    public required Toggle NotifyEnabled { get; init; }

    public required Toggle NotifyOnEnergyReplenished { get; init; }

    public required Toggle NotifyOnGeneratorReplenished { get; init; }

    public required Toggle NotifyOnChestReady { get; init; }

    public required Toggle BatterySaverToggle { get; init; }

    public required Toggle ReverseHorizontalDroneControls { get; init; }

    public required Toggle ReverseVerticalDroneControls { get; init; }

    /// <summary>Shown when the phone blocks notifications and will not ask again.</summary>
    public required SceneObject WarningDialog { get; init; }

    public required Button WarningDialogSettingsButton { get; init; }

    protected override void OnEnabled()
    {
        var (notifications, controls) = (settings.Notifications, settings.PlayerControls);
        Bind(NotifyEnabled, notifications.Enabled, OnNotifyEnabledChanged);
        Bind(NotifyOnEnergyReplenished, notifications.EnergyReplenished, enabled => Set(Configurations.EnergyReplenished, enabled));
        Bind(NotifyOnGeneratorReplenished, notifications.ProducerReplenished, enabled => Set(Configurations.ProducerReplenished, enabled));
        Bind(NotifyOnChestReady, notifications.ChestReady, enabled => Set(Configurations.ChestReady, enabled));
        Bind(BatterySaverToggle, settings.Performance.IsBatterySaverEnabled, OnBatterySaverChanged);
        Bind(ReverseHorizontalDroneControls, controls.IsHorizontalDroneControlReversed, OnHorizontalDroneControlsReversed);
        Bind(ReverseVerticalDroneControls, controls.IsVerticalDroneControlReversed, OnVerticalDroneControlsReversed);
        WarningDialogSettingsButton.Clicked.Add(OnOpenSettings);
        ShowWarning();
    }

    protected override void OnDisabled()
    {
        bindings.ForEach(static binding => binding.Toggle.Changed -= binding.Changed);
        bindings.Clear();
        WarningDialogSettingsButton.Clicked.Remove(OnOpenSettings);
    }

    private void Bind(Toggle toggle, bool isOn, Action<bool> changed)
    {
        toggle.SetQuietly(isOn);
        toggle.Changed += changed;
        bindings.Add((toggle, changed));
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
