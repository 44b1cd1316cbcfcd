namespace Nimbara.Engine;

/// <summary>Small values by key that are kept between runs. A missing one, or one of another type, reads as 0 or "".</summary>
public static class StoredSettings
{
    private static SettingsFile File => Runtime.Current.Settings;

    public static int GetInt(string key) => File.Get<int>(key);

    public static float GetFloat(string key) => File.Get<float>(key);

    public static string GetText(string key) => File.Get<string>(key) ?? "";

    public static void Set(string key, int value) => File.Set(key, value);

    public static void Set(string key, float value) => File.Set(key, value);

    public static void Set(string key, string value) => File.Set(key, value);

    public static bool Has(string key) => File.Has(key);

    public static void Remove(string key) => File.Remove(key);
}
