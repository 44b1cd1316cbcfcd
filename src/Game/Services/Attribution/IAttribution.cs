namespace Nimbara.Attribution;

/// <summary>The service that finds out what brought a player to the game.</summary>
public interface IAttribution
{
    void Initialize(string developerKey, string appId);

    void SetCustomerUserId(string id);

    void Start();

    void SendEvent(string name, IReadOnlyDictionary<string, string>? values = null);

    /// <summary>Lets it notice when the game is uninstalled.</summary>
    void UpdateUninstallToken(string token);
}
