using System.Text.Json.Nodes;

namespace Drennic.Cloud;

/// <summary>Writes events to <c>analytics/events.jsonl</c> of the data folder.</summary>
public sealed class LocalAnalytics : ICloudAnalytics
{
    private readonly EventFile file = new("analytics/events.jsonl");

    public void SetUserId(string id) => file.Write(new() { ["user"] = id });

    public void SetUserProperty(string name, string value) => file.Write(new() { ["user_property"] = name, ["value"] = value });

    public void LogEvent(string name, params IReadOnlyList<(string Name, Variant Value)> parameters) => file.Write(new()
    {
        ["event"] = name,
        ["properties"] = new JsonObject(parameters.Select(static parameter => KeyValuePair.Create(parameter.Name, ToJson(parameter.Value)))),
    });

    private static JsonNode? ToJson(Variant value) => value.ValueType switch
    {
        Variant.Kind.Long => value.LongValue,
        Variant.Kind.Double => value.DoubleValue,
        _ => value.StringValue,
    };
}
