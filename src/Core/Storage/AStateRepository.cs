namespace Trelvane.Core.Storage;

/// <summary>How the store treats a repository.</summary>
public enum RepositoryType
{
    /// <summary>Not set: the store refuses it.</summary>
    Unknown,
    Local,
    Remote,

    /// <summary>For developers: the store passes it over.</summary>
    Dev,
}

/// <summary>A place where records are kept by id.</summary>
public abstract class AStateRepository : Component
{
    public RepositoryType RepositoryType { get; set; }

    /// <summary>Without it saves do nothing, and say nothing.</summary>
    public bool IsSavingAllowed { get; private set; } = true;

    public virtual void SetSavingAllowed(bool isAllowed) => IsSavingAllowed = isAllowed;

    public abstract void Save<T>(T state, string id) where T : class;

    /// <summary>Saves what it can, then raises one error for all that failed.</summary>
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

    /// <summary>Null when there is no such record.</summary>
    public abstract T? Load<T>(string id) where T : class;

    /// <summary>Keeps the record as it is under another name, where saving does not touch it.</summary>
    /// <returns>The name; null when there is no such record.</returns>
    public virtual string? KeepCopy(string id) => throw new NotSupportedException($"{GetType().Name} keeps no copies.");

    public abstract Task DeleteAllState();

    public virtual Task SaveAsync<T>(T state, string id) where T : class => Task.Run(() => Save(state, id));

    public virtual Task SaveAllAsync(IReadOnlyDictionary<string, object> states) => Task.Run(() => SaveAll(states));

    public virtual Task<T?> LoadAsync<T>(string id) where T : class => Task.Run(() => Load<T>(id));
}
