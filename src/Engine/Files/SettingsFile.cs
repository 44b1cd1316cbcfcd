using System.Text.Json;
using System.Text.Json.Serialization;

namespace Nimbara.Engine;

/// <summary>
/// The stored settings of a data folder. Changes are written once a frame, beside the file and then in its place;
/// the file before it is kept and read when the newest one is damaged.
/// </summary>
internal sealed class SettingsFile
{
    private static readonly JsonSerializerOptions options = new()
    {
        WriteIndented = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    private readonly Lock access = new();
    private readonly string path;
    private readonly MainThreadQueue mainThread;
    private readonly Dictionary<string, object> values;
    private bool changed;

    public SettingsFile(string dataFolder, MainThreadQueue mainThread)
    {
        path = Path.Combine(dataFolder, "settings.json");
        this.mainThread = mainThread;
        values = Read(path) ?? Read(PathBefore) ?? [];
    }

    private string PathBefore => path + ".before";

    /// <summary>The default when there is none; numbers read as either kind.</summary>
    public T? Get<T>(string key)
    {
        lock (access)
        {
            return (values.GetValueOrDefault(key), default(T)) switch
            {
                (T value, _) => value,
                (int number, float) => (T)(object)(float)number,
                (float number, int) => (T)(object)(int)number,
                _ => default,
            };
        }
    }

    public bool Has(string key)
    {
        lock (access)
            return values.ContainsKey(key);
    }

    public void Set(string key, object value)
    {
        lock (access)
        {
            if (values.TryGetValue(key, out var old) && old.Equals(value))
                return;
            values[key] = value;
            Change();
        }
    }

    public void Remove(string key)
    {
        lock (access)
        {
            if (values.Remove(key))
                Change();
        }
    }

    public void RemoveAll()
    {
        lock (access)
        {
            values.Clear();
            Change();
        }
    }

    /// <summary>Writes what has changed since the last time.</summary>
    public void Save()
    {
        lock (access)
        {
            if (!changed)
                return;
            changed = false;
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                var fresh = path + ".new";
                File.WriteAllBytes(fresh, JsonSerializer.SerializeToUtf8Bytes(values, options));
                if (File.Exists(path))
                    File.Replace(fresh, path, PathBefore);
                else
                    File.Move(fresh, path);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"The settings could not be stored: {exception.Message}");
            }
        }
    }

    private void Change()
    {
        if (!changed)
            mainThread.Post(static file => ((SettingsFile)file!).Save(), this);
        changed = true;
    }

    private static Dictionary<string, object>? Read(string path)
    {
        if (!File.Exists(path))
            return null;
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(File.ReadAllBytes(path))!
                .ToDictionary(entry => entry.Key, entry => ValueOf(entry.Value));
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The settings in {path} cannot be read: {exception.Message}");
            SetAside(path);
            return null;
        }
    }

    private static object ValueOf(JsonElement value) =>
        value.ValueKind is JsonValueKind.Number ? value.TryGetInt32(out var whole) ? whole : value.GetSingle()
        : value.GetString() ?? throw new JsonException("A value is neither a number nor a text.");

    /// <summary>What could not be read is never written over.</summary>
    private static void SetAside(string path)
    {
        try
        {
            File.Move(path, path + ".damaged", overwrite: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} could not be set aside: {exception.Message}");
        }
    }
}
