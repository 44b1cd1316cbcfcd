namespace Nimbara.Engine;

/// <summary>Small values by key that outlive the program. A missing one reads as 0 or "".</summary>
public static class StoredSettings
{
    public static int GetInt(string key) => throw new NotImplementedException();
    public static float GetFloat(string key) => throw new NotImplementedException();
    public static string GetText(string key) => throw new NotImplementedException();
    public static void Set(string key, int value) => throw new NotImplementedException();
    public static void Set(string key, float value) => throw new NotImplementedException();
    public static void Set(string key, string value) => throw new NotImplementedException();
    public static bool Has(string key) => throw new NotImplementedException();
    public static void Remove(string key) => throw new NotImplementedException();
    public static void RemoveAll() => throw new NotImplementedException();
}
