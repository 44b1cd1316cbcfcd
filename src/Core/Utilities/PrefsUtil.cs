namespace Drennic.Util;

/// <summary>Switches and numbers that outlive the program.</summary>
public static class PrefsUtil
{
    /// <summary>Whether the features load the content that is still being written in place of the published one.</summary>
    public const string DEV_STORY = "dev_story";

    public static bool GetBool(string key) => StoredSettings.GetInt(key) == 1;

    public static void SetBool(string key, bool value) => StoredSettings.Set(key, value ? 1 : 0);

    public static bool HasKey(string key) => StoredSettings.Has(key);

    public static float GetFloat(string key) => StoredSettings.GetFloat(key);

    public static void SetFloat(string key, float value) => StoredSettings.Set(key, value);
}
