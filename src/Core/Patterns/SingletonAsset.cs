namespace Trelvane.Core.Patterns;

/// <summary>
/// Authored settings of which there is one of a kind: <c>content/settings/{type}.json</c>, read when first needed.
/// What the game changes in them lasts as long as the program, also over a restart of the game.
/// </summary>
public abstract class SingletonAsset<T> where T : class
{
    private static readonly string key = $"settings/{typeof(T).Name}";

    /// <summary>Null when nothing is authored.</summary>
    public static T? Instance => Assets.TryLoad<T>(key, out var asset) ? asset : null;
}
