namespace Drennic.Util;

/// <summary>Sends the player to pages outside the game.</summary>
public static class MobileDeviceUtil
{
    private const string StorePage = "https://play.google.com/store/apps/details?id=";

    /// <summary>The game's own page in the system's settings, where its permissions stand.</summary>
    public static void SendUserToAppSettings() => Device.Pages.Show("android.settings.APPLICATION_DETAILS_SETTINGS");

    /// <summary>Where the player switches the location on and off for all programs.</summary>
    public static void SendUserToDeviceLocationSettings() => Device.Pages.Show("android.settings.LOCATION_SOURCE_SETTINGS");

    public static void OpenStorePageForApp(string appId) => Web.Open(StorePage + Uri.EscapeDataString(appId));
}
