namespace Nimbara.Generated.V1;

/// <summary>Reads saved entries so that a bad one costs the player that entry, never the record.</summary>
internal static class SavedEntries
{
    /// <summary>When a key appears twice, the first entry wins.</summary>
    public static Dictionary<TKey, TValue> ToFirstWins<TEntry, TKey, TValue>(
        this IEnumerable<TEntry> entries, Func<TEntry, TKey> key, Func<TEntry, TValue> value) where TKey : notnull
    {
        var map = new Dictionary<TKey, TValue>();
        foreach (var entry in entries)
        {
            if (!map.TryAdd(key(entry), value(entry)))
                Log.Warning($"A saved {typeof(TEntry).Name} is there twice: {key(entry)}. The first one stays.");
        }

        return map;
    }

    /// <summary>Leaves out entries that lack a part without which they mean nothing.</summary>
    public static IEnumerable<TEntry> WhereComplete<TEntry>(this IEnumerable<TEntry> entries, Func<TEntry, bool> isComplete)
    {
        foreach (var entry in entries)
        {
            if (isComplete(entry))
                yield return entry;
            else
                Log.Warning($"A saved {typeof(TEntry).Name} is not complete and is left out.");
        }
    }
}
