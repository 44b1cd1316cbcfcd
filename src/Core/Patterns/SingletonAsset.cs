namespace Trelvane.Core.Patterns;

/// <summary>
/// Settings from <c>content/settings/{type}.json</c>, loaded when first needed. Changes at run time are kept until the
/// program ends, even when the game restarts.
/// </summary>
public abstract class SingletonAsset<T> where T : class, new()
{
    private static readonly string key = $"settings/{typeof(T).Name}";
    private static readonly T compiled = new();

    /// <summary>Null if there is no file.</summary>
    public static T? Instance => Assets.TryLoad<T>(key, out var asset) ? asset : null;

    /// <summary>The settings from the file, or else the defaults of the class.</summary>
    public static T Current => Instance ?? compiled;
}
