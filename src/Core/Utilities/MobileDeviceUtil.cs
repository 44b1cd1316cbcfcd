namespace Drennic.Util;

/// <summary>Opens pages outside the game: of the system's settings, and of the store.</summary>
public static class MobileDeviceUtil
{
    /// <summary>Our own store, because phone stores have no desktop programs.</summary>
    private const string StorePage = "https://games.drennic.example/";

    /// <summary>Opens the game's page, which includes its permissions.</summary>
    public static void SendUserToAppSettings() => Device.Pages.Show("android.settings.APPLICATION_DETAILS_SETTINGS");

    /// <summary>Opens the page that turns the location on and off for all apps.</summary>
    public static void SendUserToDeviceLocationSettings() => Device.Pages.Show("android.settings.LOCATION_SOURCE_SETTINGS");

    public static void OpenStorePageForApp(string appId) => Web.Open(StorePage + Uri.EscapeDataString(appId));
}
