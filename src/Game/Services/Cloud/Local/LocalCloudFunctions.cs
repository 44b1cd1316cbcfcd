using System.Text.Json;
using System.Text.Json.Nodes;

namespace Drennic.Cloud;

/// <summary>What the local back end does for the game.</summary>
public sealed class LocalCloudFunctions(LocalCloud cloud) : ICloudFunctions
{
    private static readonly char[] separators = [.. " \t.,;:!?-_*#'\"()[]<>/\\+&|~@"];

    public Task<JsonNode?> Call(string name, IReadOnlyDictionary<string, object> parameters)
    {
        var given = JsonSerializer.SerializeToNode(parameters)!.AsObject();
        return cloud.Request(() => Run(name, given));
    }

    private static JsonNode? Run(string name, JsonObject parameters) => name switch
    {
        "IsSuperUser" => false,
        "CheckProfanity" => IsProfane(parameters["WordString"]!.GetValue<string>()),
        _ => throw new InvalidOperationException($"The cloud has no function \"{name}\"."),
    };

    /// <summary>Whole words only, so that nobody has to explain where they come from.</summary>
    private static bool IsProfane(string text)
    {
        var refused = Definitions.Read<HashSet<string>>("cloud/refused-words");
        return text.ToLowerInvariant().Split(separators, StringSplitOptions.RemoveEmptyEntries).Any(refused.Contains);
    }
}
