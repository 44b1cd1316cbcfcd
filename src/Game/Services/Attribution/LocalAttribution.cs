using System.Text.Json;

namespace Nimbara.Attribution;

/// <summary>Writes what it is told to <c>analytics/attribution.jsonl</c> of the data folder, apart from the key.</summary>
public sealed class LocalAttribution : IAttribution
{
    private readonly EventFile file = new("analytics/attribution.jsonl");

    public void Initialize(string developerKey, string appId) => file.Write(new() { ["call"] = "initialize", ["app"] = appId });

    public void SetCustomerUserId(string id) => file.Write(new() { ["call"] = "customer", ["id"] = id });

    public void Start() => file.Write(new() { ["call"] = "start" });

    public void SendEvent(string name, IReadOnlyDictionary<string, string>? values = null) =>
        file.Write(new() { ["event"] = name, ["properties"] = JsonSerializer.SerializeToNode(values) });

    public void UpdateUninstallToken(string token) => file.Write(new() { ["call"] = "uninstall token" });
}
