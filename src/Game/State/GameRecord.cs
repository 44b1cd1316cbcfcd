using Nimbara.Generated.V1;
using ProtoBuf;

namespace Nimbara.StateManagement;

/// <summary>One record of the player's progress in memory, with its way to the store and back.</summary>
/// <param name="title">What the player calls it.</param>
internal abstract class GameRecord(string title)
{
    public string Title { get; } = title;

    public abstract string Key { get; }

    public abstract IGameState State { get; }

    /// <summary>Reads what is stored and forgets it, because reading a message for the first time takes a while.</summary>
    public abstract Task Rehearse(AStateRepository repository);

    /// <summary>Whether nothing was stored when it was loaded, or only an empty file.</summary>
    public bool WasBlank { get; protected set; }

    /// <summary>The record as it is saved.</summary>
    public abstract object ToMessage();

    /// <summary>Replaces the record with that of a new game.</summary>
    public abstract void Renew();

    /// <summary>Fetches the stored record and leaves this one as it is until <see cref="TakeLoaded"/>.</summary>
    public abstract Task<LoadOutcome> Load(StoreService store, StoredAt where = StoredAt.Anywhere);

    /// <inheritdoc cref="Load(StoreService, StoredAt)"/>
    public abstract Task<LoadOutcome> Load(AStateRepository repository);

    /// <summary>Replaces the record with the fetched one, or with that of a new game when nothing was stored.</summary>
    public abstract void TakeLoaded();
}

internal sealed class GameRecord<TState, TMessage>(string title) : GameRecord(title)
    where TState : FeatureState<TMessage>, new()
    where TMessage : class, IStateMessage<TState>
{
    private TMessage? loaded;

    public TState? Current { get; set; }

    public override string Key => typeof(TMessage).Name;

    public override IGameState State => Current!;

    public override async Task Rehearse(AStateRepository repository)
    {
        try
        {
            await StoreService.LoadFrom<TMessage>(repository, Key).ConfigureAwait(false);
        }
        catch (Exception)
        {
            // The start reports it when it loads the record.
        }
    }

    public override object ToMessage() => Current!.ToProtoBufV1();

    public override void Renew() => Current = new TState();

    public override async Task<LoadOutcome> Load(StoreService store, StoredAt where)
    {
        (var outcome, loaded) = await store.LoadWhenSaved<TMessage>(Key, where).ConfigureAwait(false);
        return outcome;
    }

    public override async Task<LoadOutcome> Load(AStateRepository repository)
    {
        loaded = await repository.LoadAsync<TMessage>(Key).ConfigureAwait(false);
        return loaded is null ? LoadOutcome.StoredNowhere : LoadOutcome.Found;
    }

    public override void TakeLoaded()
    {
        WasBlank = loaded is null || Serializer.Measure(loaded).Length == 0;
        Current = loaded?.ToClientState() ?? new TState();
        loaded = null;
    }
}
