using System.Text.Json;

namespace Drennic.Cloud;

/// <summary>
/// Serves the back end's values, and the defaults that the concrete service registers when it is made.
/// A value is read once and kept until the next start.
/// </summary>
public abstract class RemoteConfigService<TKey> : ConfigService<TKey> where TKey : struct, Enum
{
    private readonly Dictionary<string, object> defaults = [];
    private readonly Dictionary<(TKey Key, Type Type), object?> read = [];
    private IRemoteConfig? remoteConfig;

    protected void RegisterConfigValue<T>(TKey key, T defaultValue) where T : notnull
    {
        if (!defaults.TryAdd(key.ToString(), defaultValue))
            Log.Error($"RemoteConfigService: Config value {key} already registered");
    }

    public Task Initialize(IRemoteConfig source)
    {
        remoteConfig = source;
        foreach (var name in Enum.GetNames<TKey>())
        {
            if (!defaults.ContainsKey(name))
                Log.Error($"RemoteConfigService: No default value provided (key={name})");
        }

        return source.SetDefaults(defaults);
    }

    public override T Get<T>(TKey key)
    {
        if (read.TryGetValue((key, typeof(T)), out var known))
            return (T)known!;
        T value;
        try
        {
            value = LoadValue<T>(key);
        }
        catch (FormatException)
        {
            Log.Warning($"RemoteConfigService: Config value was declared as type {defaults.GetValueOrDefault(key.ToString())?.GetType()} "
                + $"but could not be parsed as type {typeof(T)} (key={key})");
            value = DefaultOf<T>(key);
        }

        read.Add((key, typeof(T)), value);
        return value;
    }

    /// <summary>
    /// Stands in for a published value with a typo, which must not become a price of 0 or a missing object.
    /// </summary>
    protected T DefaultOf<T>(TKey key) => defaults.GetValueOrDefault(key.ToString()) is T value ? value : default!;

    private T LoadValue<T>(TKey key)
    {
        var number = key.ToString("D");
        if (remoteConfig is null || !remoteConfig.TryGetValue(key.ToString(), out var value))
        {
            Log.Warning($"RemoteConfigService: Config key was not declared with a default value (key={number})");
            return default!;
        }

        object? result = typeof(T) switch
        {
            var type when type == typeof(string) => value.Text,
            var type when type == typeof(long) => value.Long,
            var type when type == typeof(int) => ToInt(value.Long, number),
            var type when type == typeof(double) => value.Double,
            var type when type == typeof(float) => ToFloat(value.Double, number),
            var type when type == typeof(bool) => value.Bool,
            var type when type == typeof(TimeSpan) => value.TimeSpan,
            _ => FromJson<T>(value.Text, key),
        };
        return (T)result!;
    }

    private static int ToInt(long value, string key)
    {
        if (value is < int.MinValue or > int.MaxValue)
            Log.Warning($"RemoteConfigService: Value overflowed an int, use long instead (key={key})");
        return unchecked((int)value);
    }

    private static float ToFloat(double value, string key)
    {
        if (value is < float.MinValue or > float.MaxValue)
            Log.Warning($"RemoteConfigService: Value overflowed a float, use double instead (key={key})");
        return (float)value;
    }

    private T? FromJson<T>(string text, TKey key)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(text, RemoteJson.Options) ?? DefaultOf<T>(key);
        }
        catch (JsonException exception)
        {
            Log.Warning($"RemoteConfigService: Unhandled type case, cannot read value as {typeof(T)} (key={key:D}): {exception.Message}");
            return DefaultOf<T>(key);
        }
    }
}
