namespace Trelvane.Core.Storage;

/// <summary>How the store uses a repository.</summary>
public enum RepositoryType
{
    /// <summary>Not set. The store rejects such a repository.</summary>
    Unknown,
    Local,
    Remote,

    /// <summary>For developers. The store ignores such a repository.</summary>
    Dev,
}

/// <summary>Stores records by id.</summary>
public abstract class AStateRepository : Component
{
    public RepositoryType RepositoryType { get; set; }

    /// <summary>While this is false, saving silently does nothing.</summary>
    public bool IsSavingAllowed { get; private set; } = true;

    public virtual void SetSavingAllowed(bool isAllowed) => IsSavingAllowed = isAllowed;

    public abstract void Save<T>(T state, string id) where T : class;

    /// <summary>Saves as many records as possible, then throws one exception for all that failed.</summary>
    public virtual void SaveAll(IReadOnlyDictionary<string, object> states)
    {
        List<string> failed = [];
        List<Exception> reasons = [];
        foreach (var (id, state) in states)
        {
            try
            {
                Save(state, id);
            }
            catch (Exception exception)
            {
                failed.Add(id);
                reasons.Add(exception);
            }
        }

        if (failed.Count > 0)
            throw new AggregateException($"These records could not be saved: {string.Join(", ", failed)}.", reasons);
    }

    /// <summary>Null if there is no such record.</summary>
    public abstract T? Load<T>(string id) where T : class;

    /// <summary>Copies the current record to another name, where saving does not overwrite it.</summary>
    /// <returns>The new name, or null if there is no such record.</returns>
    public virtual string? KeepCopy(string id) => throw new NotSupportedException($"{GetType().Name} keeps no copies.");

    public abstract Task DeleteAllState();

    public virtual Task SaveAsync<T>(T state, string id) where T : class => Task.Run(() => Save(state, id));

    public virtual Task SaveAllAsync(IReadOnlyDictionary<string, object> states) => Task.Run(() => SaveAll(states));

    public virtual Task<T?> LoadAsync<T>(string id) where T : class => Task.Run(() => Load<T>(id));
}
