namespace Drennic.Util;

/// <summary>Settings that are stored on the device.</summary>
public static class PrefsUtil
{
    /// <summary>Whether to load unpublished content.</summary>
    public const string DEV_STORY = "dev_story";

    public static bool GetBool(string key) => StoredSettings.GetInt(key) == 1;

    public static void SetBool(string key, bool value) => StoredSettings.Set(key, value ? 1 : 0);

    public static bool HasKey(string key) => StoredSettings.Has(key);

    public static float GetFloat(string key) => StoredSettings.GetFloat(key);

    public static void SetFloat(string key, float value) => StoredSettings.Set(key, value);
}
