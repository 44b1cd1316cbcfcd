using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Nimbara.StateManagement;

/// <summary>The text form of a record's message: its properties as they are spelled, enumerations as numbers.</summary>
internal static class RecordJson
{
    public static JsonSerializerOptions Options { get; } = new()
    {
        WriteIndented = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static string Write(object message) => JsonSerializer.Serialize(message, message.GetType(), Options);

    public static JsonNode? ToNode(object message) => JsonSerializer.SerializeToNode(message, message.GetType(), Options);

    public static T? Read<T>(string json) => JsonSerializer.Deserialize<T>(json, Options);
}
