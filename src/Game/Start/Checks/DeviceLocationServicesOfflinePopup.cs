namespace Nimbara.UI.PopUps;

/// <summary>The phone's location services are off, and the player can switch them on.</summary>
public sealed class DeviceLocationServicesOfflinePopup : Component
{
    public required Button OpenDeviceLocationSettingsButton { get; init; }

    protected override void OnStarted() =>
        OpenDeviceLocationSettingsButton.Clicked.Add(MobileDeviceUtil.SendUserToDeviceLocationSettings);

    protected override void OnDestroyed() =>
        OpenDeviceLocationSettingsButton.Clicked.Remove(MobileDeviceUtil.SendUserToDeviceLocationSettings);
}
