using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Drennic.Cloud.Function;

/// <summary>Calls the functions of the back end, and gives their replies the type that the game asks for.</summary>
public sealed class FunctionService : Singleton<FunctionService>
{
    private readonly Dictionary<Type, ACloudFunction> functions = [];

    public required ICloudFunctions Cloud { get; init; }

    /// <summary>One object for each function.</summary>
    public void Register<T>(T cloudFunction) where T : ACloudFunction
    {
        if (!functions.TryAdd(typeof(T), cloudFunction))
            throw new ArgumentException($"Duplicate cloud function [{cloudFunction}]");
        cloudFunction.Bind(this);
    }

    /// <summary>Null when it was never registered.</summary>
    public T? Get<T>() where T : ACloudFunction => functions.TryGetValue(typeof(T), out var function) ? (T)function : null;

    /// <summary>A reply that cannot be read gives the default value. A failed call throws.</summary>
    public async Task<T?> RunAsync<T>(string functionId, IReadOnlyDictionary<string, object> parameters)
    {
        var reply = await Cloud.Call(functionId, parameters);
        return TypeParse<T>(reply is JsonValue value && value.TryGetValue<string>(out var text) ? text : reply?.ToJsonString() ?? "null");
    }

    internal static T? TypeParse<T>(string data)
    {
        try
        {
            return (T?)(typeof(T) switch
            {
                var type when type == typeof(string) => data,
                var type when type == typeof(bool) => bool.Parse(data),
                var type when type.IsPrimitive => Convert.ChangeType(data, type, CultureInfo.InvariantCulture),
                _ => JsonSerializer.Deserialize<T>(data, RemoteJson.Options),
            });
        }
        catch (Exception exception) when (exception is FormatException or OverflowException or JsonException)
        {
            Log.Error($"RemoteConfigService: Unhandled type case, cannot read value as {typeof(T)} : {data}");
            return default;
        }
    }
}
