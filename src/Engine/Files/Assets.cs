namespace Nimbara.Engine;

/// <summary>
/// Authored things by key: pictures ("Sheet[sprite]" or a file's name), templates, texts, sounds.
/// What is missing or broken is said once, and the caller gets "not found".
/// </summary>
public static class Assets
{
    /// <summary>Key and reason of what could not be loaded.</summary>
    public static event Action<string, Exception?>? Failed;

    /// <summary>Makes every file below a folder known: art/*.svg and *.png as sprites, texts, JSON.</summary>
    public static void AddFolder(string folder) => throw new NotImplementedException();

    public static void AddTemplate(string key, Func<SceneObject> build, params string[] labels) => throw new NotImplementedException();

    public static bool TryLoad<T>(string key, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? asset) where T : class =>
        throw new NotImplementedException();

    /// <summary>Null when there is no such thing.</summary>
    public static Task<T?> LoadAsync<T>(string key) where T : class => throw new NotImplementedException();

    /// <summary>A new object from a template, not yet in any scene; null when there is none.</summary>
    public static SceneObject? Build(string template) => throw new NotImplementedException();

    public static IReadOnlyList<string> KeysWithLabel(string label) => throw new NotImplementedException();

    internal static void TellFailed(string key, Exception? reason) => Failed?.Invoke(key, reason);
}
