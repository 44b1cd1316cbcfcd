namespace Nimbara.Util;

/// <summary>Leads a player whose game is too old to the store.</summary>
public sealed class AppUpdatePrompt : Component
{
    public void OpenStorePage()
    {
        if (AppMetadata.Instance is { } metadata)
            MobileDeviceUtil.OpenStorePageForApp(metadata.GetAppData().AndroidAppId);
    }
}
