namespace Nimbara.Store;

/// <summary>What became of loading a record.</summary>
public readonly record struct LoadedState<T>(LoadOutcome Outcome, T? State = null) where T : class;

public enum LoadOutcome
{
    Found,

    /// <summary>A new record may take its place.</summary>
    StoredNowhere,

    /// <summary>It could not be read. A copy was kept, so a new record may take its place.</summary>
    Damaged,

    /// <summary>It may be stored somewhere out of reach, so nothing may be written over it.</summary>
    Failed,
}
