using System.Collections;

namespace Nimbara.Util;

/// <summary>The phone must tell where it is. The game waits until the player has seen to that.</summary>
public sealed class DeviceLocationServicesCheckInitStep : GameInitStep
{
    private const string LogTag = "<color=cyan>[DeviceLocationServices]</color>: ";

    private bool isCheckingState;

    public required DeviceLocationServicesOfflinePopup LocationServicesPopUp { get; init; }

    protected override IEnumerator Run()
    {
        var isOn = Device.Location.IsSwitchedOn;
        Log.Info($"{LogTag}:Device Services Enabled: {isOn}");
        LocationServicesPopUp.Owner.Active = !isOn;
        isCheckingState = !isOn;
        if (isOn)
            Status = StepStatus.COMPLETE;
        yield break;
    }

    /// <summary>The player comes back from the phone's settings.</summary>
    protected override void OnFocusChanged(bool focused)
    {
        if (focused && isCheckingState)
            CheckLocationPermissions();
    }

    private void CheckLocationPermissions()
    {
        var isOn = Device.Location.IsSwitchedOn;
        Log.Info($"{LogTag}:Checking if Device Services Enabled: {isOn}");
        if (!isOn)
            return;
        isCheckingState = false;
        Status = StepStatus.COMPLETE;
        LocationServicesPopUp.Owner.Active = false;
    }
}
