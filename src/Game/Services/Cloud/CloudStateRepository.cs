using ProtoBuf;

namespace Drennic.Cloud;

/// <summary>Keeps the progress of signed-in players in the cloud: a document for each, with a field for each record.</summary>
public sealed class CloudStateRepository : AStateRepository
{
    private const string LogTag = "<color=orange>[CloudStorage]</color>";
    private const string Collection = "user_state";

    private readonly HashSet<string> logHistory = [];
    private ICloudDocuments? documents;
    private LoggingLevel loggingLevel;

    public CloudStateRepository() => RepositoryType = RepositoryType.Remote;

    /// <summary>How often the same thing is said.</summary>
    public enum LoggingLevel
    {
        Always = 0,
        Once = 1,
        Never = 2,
    }

    /// <summary>The player has gone on with this game on another device, so nothing more of this one is written.</summary>
    public event Action? PlayedElsewhere;

    public void Initialize(ICloudApp app, LoggingLevel loggingLevel) => (documents, this.loggingLevel) = (app.Documents, loggingLevel);

    public override Task SaveAsync<T>(T state, string id) => SaveAllAsync(new Dictionary<string, object> { [id] = state });

    public override async Task SaveAllAsync(IReadOnlyDictionary<string, object> states)
    {
        if (!IsSavingAllowed)
            return;
        if (!TryGetUserId(out var userId))
        {
            Say("Cannot save: Current user must be logged in with a non-anonymous account");
            return;
        }

        try
        {
            await documents!.Merge(Collection, userId, states.ToDictionary(static state => state.Key, static state => Encode(state.Value)))
                .ConfigureAwait(false);
        }
        catch (DocumentChangedException)
        {
            MainThread.Post(() => PlayedElsewhere?.Invoke());
        }
    }

    /// <summary>Whether there are two games now, one here and one from another device.</summary>
    public Task<bool> HasTwoGames() =>
        TryGetUserId(out var userId) ? documents!.IsContested(Collection, userId) : Task.FromResult(false);

    /// <summary>What is saved from now on takes the place of whatever lies there.</summary>
    public Task Prevail() => TryGetUserId(out var userId) ? documents!.Prevail(Collection, userId) : Task.CompletedTask;

    public override async Task<T?> LoadAsync<T>(string id) where T : class
    {
        if (!TryGetUserId(out var userId))
        {
            Say("Cannot load: Current user must be logged in with a non-anonymous account");
            return null;
        }

        var document = await documents!.Read(Collection, userId).ConfigureAwait(false);
        if (document is null || !document.TryGetValue(id, out var bytes))
        {
            Say($"Cannot load: Key does not exist in state document: {id}");
            return null;
        }

        try
        {
            return Serializer.Deserialize<T>(new MemoryStream(bytes));
        }
        catch (Exception exception)
        {
            Say($"Cannot load: Unable to deserialize: {id} - {exception.Message}", $"Cannot load: Unable to deserialize: {id}");
            throw;
        }
    }

    public override Task DeleteAllState() => TryGetUserId(out var userId) ? documents!.Delete(Collection, userId) : Task.CompletedTask;

    /// <summary>Blocks for the whole way over the network; never for the main thread.</summary>
    public override void Save<T>(T state, string id) => SaveAsync(state, id).GetAwaiter().GetResult();

    /// <inheritdoc cref="Save"/>
    public override void SaveAll(IReadOnlyDictionary<string, object> states) => SaveAllAsync(states).GetAwaiter().GetResult();

    /// <inheritdoc cref="Save"/>
    public override T? Load<T>(string id) where T : class => LoadAsync<T>(id).GetAwaiter().GetResult();

    private static bool TryGetUserId(out string userId)
    {
        userId = AuthService.Instance?.User is { IsAnonymous: false } user ? user.UserId : "";
        return userId.Length > 0;
    }

    private static byte[] Encode(object state)
    {
        var bytes = new MemoryStream();
        Serializer.NonGeneric.Serialize(bytes, state);
        return bytes.ToArray();
    }

    /// <summary>Most players are anonymous, so this is nothing to warn of.</summary>
    private void Say(string message, string? key = null)
    {
        bool isNew;
        lock (logHistory)
            isNew = logHistory.Add(key ?? message);
        if (loggingLevel == LoggingLevel.Always || (loggingLevel == LoggingLevel.Once && isNew))
            Log.Info($"{LogTag}: {message}");
    }
}
