namespace Trelvane.Core.Patterns;

/// <summary>
/// Authored settings of which there is one of a kind: <c>content/settings/{type}.json</c>, read when first needed.
/// What the game changes in them lasts as long as the program, also over a restart of the game.
/// </summary>
public abstract class SingletonAsset<T> where T : class, new()
{
    private static readonly string key = $"settings/{typeof(T).Name}";
    private static readonly T compiled = new();

    /// <summary>Null when nothing is authored.</summary>
    public static T? Instance => Assets.TryLoad<T>(key, out var asset) ? asset : null;

    /// <summary>What is authored, else what the class itself says.</summary>
    public static T Current => Instance ?? compiled;
}
