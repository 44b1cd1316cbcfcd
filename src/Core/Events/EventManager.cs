namespace Trelvane.Core.Events;

/// <summary>
/// The event bus through which the features talk: a raise calls every listener before it returns.
/// Listeners hear all raises of a type or, when they name an instance, only those for that object.
/// For the main thread alone.
/// </summary>
public static class EventManager
{
    // The lists are delegates, so they are immutable: a raise goes on with the list that it found.
    private static readonly Dictionary<Type, Delegate> globalListeners = [];
    private static readonly Dictionary<Type, Dictionary<object, Delegate>> instanceListeners = [];

    /// <summary>Sees every event before its listeners do, also when there are none.</summary>
    public static Action<IEvent>? OnEventTriggered { get; set; }

    /// <summary>Gets what listeners throw, besides the log.</summary>
    public static Action<Exception>? OnDebugLogException { get; set; }

    /// <returns>Ends the subscription.</returns>
    public static Action SubscribeEventListener<T>(EventHandler<T> listener, object? instance = null) where T : class, IEvent
    {
        var exact = WithExactType(listener);
        if (instance is null)
        {
            globalListeners[typeof(T)] = Delegate.Combine(globalListeners.GetValueOrDefault(typeof(T)), exact);
        }
        else
        {
            if (!instanceListeners.TryGetValue(typeof(T), out var byInstance))
                instanceListeners[typeof(T)] = byInstance = new(ReferenceEqualityComparer.Instance);
            byInstance[instance] = Delegate.Combine(byInstance.GetValueOrDefault(instance), exact);
        }

        return () => UnsubscribeEventListener(listener, instance);
    }

    /// <summary>Hears the next raise only.</summary>
    public static void SubscribeOnce<T>(EventHandler<T> listener, object? instance = null) where T : class, IEvent
    {
        SubscribeEventListener<T>(Hear, instance);

        void Hear(T e)
        {
            UnsubscribeEventListener<T>(Hear, instance);
            listener(e);
        }
    }

    /// <summary>Takes the last subscription of an equal listener away: one of the same object and method.</summary>
    public static void UnsubscribeEventListener<T>(EventHandler<T> listener, object? instance = null) where T : class, IEvent
    {
        if (instance is null)
            Remove(globalListeners, typeof(T), WithExactType(listener));
        else if (instanceListeners.TryGetValue(typeof(T), out var byInstance))
            Remove(byInstance, instance, WithExactType(listener));
    }

    /// <summary>
    /// Tells the listeners of each type in <see cref="IEvent.DispatchAs"/>, then those of the instance.
    /// <typeparamref name="T"/> must be the event's own class: as a variable of a base class it reaches nobody.
    /// </summary>
    public static void TriggerEvent<T>(T eventTrigger, object? instance = null) where T : class, IEvent
    {
        OnEventTriggered?.Invoke(eventTrigger);

        foreach (var type in eventTrigger.DispatchAs)
        {
            if (globalListeners.TryGetValue(type, out var listeners))
                Call(listeners, eventTrigger);
        }

        if (instance is null)
            return;
        foreach (var type in eventTrigger.DispatchAs)
        {
            if (instanceListeners.TryGetValue(type, out var byInstance) && byInstance.TryGetValue(instance, out var listeners))
                Call(listeners, eventTrigger);
        }
    }

    /// <summary>Forgets all listeners.</summary>
    public static void ClearAllEvents()
    {
        globalListeners.Clear();
        instanceListeners.Clear();
    }

    /// <summary>A listener that throws ends its own list; the raiser goes on.</summary>
    private static void Call<T>(Delegate listeners, T eventTrigger) where T : class, IEvent
    {
        if (listeners is not EventHandler<T> fitting)
            return;
        try
        {
            fitting(eventTrigger);
        }
        catch (Exception exception)
        {
            OnDebugLogException?.Invoke(exception);
            Log.Exception(exception, typeof(T).Name);
        }
    }

    private static void Remove<TKey>(Dictionary<TKey, Delegate> lists, TKey key, Delegate listener) where TKey : notnull
    {
        if (!lists.TryGetValue(key, out var listeners))
            return;
        if (Delegate.Remove(listeners, listener) is { } rest)
            lists[key] = rest;
        else
            lists.Remove(key);
    }

    /// <summary>A listener of a base type is accepted for a derived one, but delegates combine only with their own type.</summary>
    private static Delegate WithExactType<T>(EventHandler<T> listener) where T : class, IEvent =>
        listener.GetType() == typeof(EventHandler<T>) ? listener : listener.Method.CreateDelegate<EventHandler<T>>(listener.Target);
}
