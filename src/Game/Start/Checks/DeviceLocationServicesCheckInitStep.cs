using System.Collections;

namespace Nimbara.Util;

/// <summary>The phone must tell where it is. The game waits until the player has seen to that.</summary>
public sealed class DeviceLocationServicesCheckInitStep : GameInitStep
{
    private const string LogTag = "<color=cyan>[DeviceLocationServices]</color>: ";

    public required DeviceLocationServicesOfflinePopup LocationServicesPopUp { get; init; }

    protected override IEnumerator Run()
    {
        Log.Info($"{LogTag}:Device Services Enabled: {Device.Location.IsSwitchedOn}");
        LocationServicesPopUp.Owner.Active = !Device.Location.IsSwitchedOn;
        // It can be switched on without leaving the game.
        while (!Device.Location.IsSwitchedOn)
            yield return null;
        LocationServicesPopUp.Owner.Active = false;
        Status = StepStatus.COMPLETE;
    }
}
