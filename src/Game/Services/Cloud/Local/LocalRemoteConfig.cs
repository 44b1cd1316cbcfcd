using System.Text.Json;

namespace Drennic.Cloud;

/// <summary>Publishes the values of <c>content/cloud/remote-config.json</c>, and keeps what was fetched last.</summary>
public sealed class LocalRemoteConfig(LocalCloud cloud) : IRemoteConfig
{
    private readonly Dictionary<string, string> published = [];
    private Dictionary<string, string> active = [];
    private Dictionary<string, string> defaults = [];
    private bool hasReadContent;

    private static string File => LocalCloud.OnDevice("remote-config.json");

    /// <summary>Changes what the next fetch finds; null takes a value back.</summary>
    public void Publish(string name, string? value)
    {
        ReadContent();
        if (value is null)
            published.Remove(name);
        else
            published[name] = value;
    }

    public Task Initialize() => LocalCloud.Answer(() =>
    {
        active = JsonFile.Read<Dictionary<string, string>>(File) ?? active;
        return true;
    });

    public Task SetFetchSettings(TimeSpan timeout, TimeSpan minimumInterval) => LocalCloud.Answer(() => true);

    public Task<bool> FetchAndActivate() => cloud.Request(() =>
    {
        ReadContent();
        if (published.Count == active.Count && !published.Except(active).Any())
            return false;
        active = new Dictionary<string, string>(published);
        JsonFile.Write(File, active);
        return true;
    });

    public Task SetDefaults(IReadOnlyDictionary<string, object> values)
    {
        var texts = values.ToDictionary(
            static entry => entry.Key,
            static entry => ToText(JsonSerializer.SerializeToElement(entry.Value, entry.Value.GetType(), RemoteJson.Options)));
        return LocalCloud.Answer(() =>
        {
            defaults = texts;
            return true;
        });
    }

    public bool TryGetValue(string name, out RemoteValue value)
    {
        var isKnown = active.TryGetValue(name, out var text) || defaults.TryGetValue(name, out text);
        value = new RemoteValue(text ?? "");
        return isKnown;
    }

    private void ReadContent()
    {
        if (hasReadContent)
            return;
        hasReadContent = true;
        foreach (var (name, value) in Definitions.Read<Dictionary<string, JsonElement>>("cloud/remote-config"))
            published.TryAdd(name, ToText(value));
    }

    private static string ToText(JsonElement value) =>
        value.ValueKind == JsonValueKind.String ? value.GetString()! : value.GetRawText();
}
