using ProtoBuf;

namespace Nimbara.StateManagement;

/// <summary>What all records have in common. A record is stored under the name of its message.</summary>
public abstract class FeatureState<TMessage> : IGameState where TMessage : class, IExtensible
{
    public string STATE_KEY => typeof(TMessage).Name;

    public event Action? OnSave;

    /// <summary>A copy of the record, which later changes do not touch.</summary>
    public abstract TMessage ToProtoBufV1();

    public T ToProtoBuf<T>() where T : class
    {
        if (typeof(T) == typeof(TMessage))
            return (T)(object)ToProtoBufV1();
        var text = $"{GetType().FullName} is trying to save unsupported protobuf of type {typeof(T).FullName}";
        Log.Error(text);
        throw new NotImplementedException(text);
    }

    public Task Save()
    {
        var saving = Send();
        // Failures are logged where they happen, and few callers await the task.
        _ = saving.ContinueWith(static failed => failed.Exception, TaskContinuationOptions.OnlyOnFaulted);
        return saving;
    }

    private async Task Send()
    {
        var message = Convert();
        TellListeners();
        var store = StoreService.Instance ?? throw new InvalidOperationException($"There is no store for \"{STATE_KEY}\" yet.");
        await store.BeginSave(message, STATE_KEY).ConfigureAwait(false);
    }

    /// <summary>A record that cannot be converted is not saved, so the log has to say it: the player would notice too late.</summary>
    private TMessage Convert()
    {
        try
        {
            return ToProtoBufV1();
        }
        catch (Exception exception)
        {
            Log.Exception(new InvalidOperationException($"\"{STATE_KEY}\" cannot be saved as it is now.", exception), STATE_KEY);
            throw;
        }
    }

    /// <summary>A listener that fails must not cost the player the save.</summary>
    private void TellListeners()
    {
        try
        {
            OnSave?.Invoke();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, STATE_KEY);
        }
    }
}
