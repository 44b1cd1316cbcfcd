namespace Nimbara.Engine;

/// <summary>The stored settings of a data folder.</summary>
internal sealed class SettingsFile
{
    private readonly Lock access = new();
    private readonly KeptFile file;
    private readonly Dictionary<string, object> values;
    private bool changed;

    public SettingsFile(string dataFolder)
    {
        file = new KeptFile(Path.Combine(dataFolder, "settings.json"));
        values = file.Read<Dictionary<string, object>>() ?? [];
    }

    /// <summary>The default if there is none. An int can be read as a float, and the other way round.</summary>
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
            changed |= !value.Equals(values.GetValueOrDefault(key));
            values[key] = value;
        }
    }

    public void Remove(string key)
    {
        lock (access)
            changed |= values.Remove(key);
    }

    /// <summary>Called once a frame.</summary>
    public void SaveChanges()
    {
        lock (access)
        {
            if (!changed)
                return;
            changed = false;
            file.Write(values);
        }
    }

    public void End()
    {
        SaveChanges();
        file.Finish();
    }
}
