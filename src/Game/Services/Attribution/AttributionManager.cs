using System.Reflection;

namespace Nimbara.Attribution;

/// <summary>Starts the attribution service for the player's customer id, and keeps it informed.</summary>
public sealed class AttributionManager : Component
{
    private const string LogTag = "<color=yellow>[AttributionManager]</color>";

    /// <summary>Given when the game is built: <c>-p:AttributionKey=...</c>.</summary>
    private static readonly string DEV_KEY = typeof(AttributionManager).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .FirstOrDefault(static data => data.Key == "AttributionKey")?.Value ?? "";

    public required IAttribution Attribution { get; init; }

    public required ICloudMessaging Messaging { get; init; }

    /// <returns>Whether the service runs now.</returns>
    public bool Initialize()
    {
        if (!ConfigService.Read<bool>(ConfigKey.EnableAttribution))
        {
            Log.Warning($"{LogTag} Attribution initialization aborted. Not enabled.");
            return false;
        }

        try
        {
            Attribution.Initialize(DEV_KEY, AppMetadata.Current.GetAppData().AppleAppId);
            var options = GameStateManager.Instance!.PlayerOptions;
            options.EnsureCustomerId();
            Log.Info($"{LogTag} Customer Id = [{options.CUID}]");
            Attribution.SetCustomerUserId(options.CUID);
            Attribution.Start();
            Messaging.TokenReceived += OnTokenReceived;
            Log.Info($"{LogTag} Attribution initialized.");
            return true;
        }
        catch (Exception exception)
        {
            Log.Error($"{LogTag} Attribution failed.\n{exception.Message}");
            return false;
        }
    }

    protected override void OnDestroyed() => Messaging.TokenReceived -= OnTokenReceived;

    private void OnTokenReceived(string token) => Attribution.UpdateUninstallToken(token);
}
