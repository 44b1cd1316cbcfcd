namespace Nimbara.UI.PopUps;

/// <summary>The phone tells no program where it is; the player can change that.</summary>
public sealed class DeviceLocationServicesOfflinePopup : Component
{
    public required Button OpenDeviceLocationSettingsButton { get; init; }

    protected override void OnStarted() =>
        OpenDeviceLocationSettingsButton.Clicked.Add(MobileDeviceUtil.SendUserToDeviceLocationSettings);

    protected override void OnDestroyed() =>
        OpenDeviceLocationSettingsButton.Clicked.Remove(MobileDeviceUtil.SendUserToDeviceLocationSettings);
}
