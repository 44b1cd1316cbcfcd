namespace Trelvane.Core;

/// <summary>What the game asks the phone's owner for.</summary>
public static class DevicePermission
{
    public const string FineLocation = "android.permission.ACCESS_FINE_LOCATION";
}
