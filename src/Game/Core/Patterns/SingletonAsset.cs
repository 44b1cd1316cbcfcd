using System.Text.Json;
using System.Text.Json.Serialization;

namespace Trelvane.Core.Patterns;

/// <summary>
/// Authored settings of which there is one of a kind: <c>content/settings/{type}.json</c>, read when first needed.
/// What the game changes in them lasts as long as the program, also over a restart of the game.
/// </summary>
public abstract class SingletonAsset<T> where T : class
{
    private static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Converters = { new JsonStringEnumConverter() },
    };

    private static T? instance;

    /// <summary>Null when nothing is authored.</summary>
    public static T? Instance => instance ??= Read();

    private static T? Read()
    {
        var file = Path.Combine(AppContext.BaseDirectory, "content", "settings", typeof(T).Name + ".json");
        return File.Exists(file) ? JsonSerializer.Deserialize<T>(File.ReadAllText(file), options) : null;
    }
}
