namespace Trelvane.Core.Events;

/// <summary>
/// The event bus between features. Events are delivered before the call that triggers them returns. Listeners get all
/// events of a type or, if they name an instance, only those for that object. Main thread only.
/// </summary>
public static class EventManager
{
    private const string Prefix = "<b>EVENT MANAGER: </b>";

    // Delegates are immutable, so listeners may subscribe and unsubscribe while an event is being delivered.
    private static readonly Dictionary<Type, Delegate> globalListeners = [];
    private static readonly Dictionary<Type, Dictionary<object, Delegate>> instanceListeners = [];

    /// <summary>Called for every event before its listeners, even if there are none.</summary>
    public static Action<IEvent>? OnEventTriggered { get; set; }

    /// <summary>Told when all listeners are removed.</summary>
    public static Action<string>? OnDebugLog { get; set; }

    /// <summary>Told of events that were triggered as a base class, so that listeners of their own class miss them.</summary>
    public static Action<string>? OnDebugLogError { get; set; }

    /// <summary>Called with the exceptions of listeners, which are also logged.</summary>
    public static Action<Exception>? OnDebugLogException { get; set; }

    /// <returns>An action that ends the subscription.</returns>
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

    /// <summary>Listens to the next event only.</summary>
    public static void SubscribeOnce<T>(EventHandler<T> listener, object? instance = null) where T : class, IEvent
    {
        SubscribeEventListener<T>(Hear, instance);

        void Hear(T e)
        {
            UnsubscribeEventListener<T>(Hear, instance);
            listener(e);
        }
    }

    /// <summary>Removes the last subscription of this object and method.</summary>
    public static void UnsubscribeEventListener<T>(EventHandler<T> listener, object? instance = null) where T : class, IEvent
    {
        if (instance is null)
            Remove(globalListeners, typeof(T), WithExactType(listener));
        else if (instanceListeners.TryGetValue(typeof(T), out var byInstance))
            Remove(byInstance, instance, WithExactType(listener));
    }

    /// <summary>
    /// Calls the listeners of each type in <see cref="IEvent.DispatchAs"/>, then those of the instance.
    /// <typeparamref name="T"/> must be the event's exact class; with a base class no listener is found.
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

    /// <summary>Removes all listeners.</summary>
    public static void ClearAllEvents()
    {
        globalListeners.Clear();
        instanceListeners.Clear();
        OnDebugLog?.Invoke($"{Prefix}All listeners are removed.");
    }

    /// <summary>If a listener throws, the rest of its list is skipped, but the caller does not notice.</summary>
    private static void Call<T>(Delegate listeners, T eventTrigger) where T : class, IEvent
    {
        if (listeners is not EventHandler<T> fitting)
        {
            OnDebugLogError?.Invoke($"{Prefix}{eventTrigger.GetType().Name} was triggered as {typeof(T).Name}, which its listeners do not hear.");
            return;
        }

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

    /// <summary>Listeners may be contravariant, but delegates can only be combined with their exact type.</summary>
    private static Delegate WithExactType<T>(EventHandler<T> listener) where T : class, IEvent =>
        listener.GetType() == typeof(EventHandler<T>) ? listener : listener.Method.CreateDelegate<EventHandler<T>>(listener.Target);
}
