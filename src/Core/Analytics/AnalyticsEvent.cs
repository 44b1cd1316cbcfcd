namespace Trelvane.Core.Analytics;

/// <summary>
/// Something that happened, with its properties: <c>TrackEvent("level_up").AddProperty("new_level", 7).Send()</c>.
/// Once sent it is used again for the next one, so nobody may keep it.
/// </summary>
public sealed class AnalyticsEvent : IDisposable
{
    // Main thread only, like everything that is told of the game.
    private static readonly List<AnalyticsEvent> pool = [];

    private readonly OrderedDictionary<string, Variant> properties = [];
    private Action<AnalyticsEvent>? dispatch;
    private bool disposed;

    private AnalyticsEvent() { }

    public string Name { get; private set; } = "";

    /// <summary>In the order in which they were added.</summary>
    public IReadOnlyDictionary<string, Variant> Properties => properties;

    /// <param name="dispatchFunc">Delivers the event when it is sent.</param>
    /// <param name="eventName">What happened.</param>
    public static AnalyticsEvent Create(Action<AnalyticsEvent>? dispatchFunc, string eventName)
    {
        var next = pool.Count > 0 ? pool[^1] : new AnalyticsEvent();
        if (pool.Count > 0)
            pool.RemoveAt(pool.Count - 1);
        (next.Name, next.dispatch, next.disposed) = (eventName, dispatchFunc, false);
        return next;
    }

    /// <exception cref="ArgumentException">There is one of that name already, or the value is of no known kind.</exception>
    public AnalyticsEvent AddProperty<T>(string propName, T propValue)
    {
        RefuseWhenDisposed(nameof(AddProperty));
        properties.Add(propName, Variant.Create(propValue));
        return this;
    }

    public void Send()
    {
        RefuseWhenDisposed(nameof(Send));
        dispatch?.Invoke(this);
        Dispose();
    }

    public void Dispose()
    {
        if (disposed)
            return;
        properties.Clear();
        dispatch = null;
        disposed = true;
        pool.Add(this);
    }

    public override string ToString() =>
        $"<Event name='{Name}' properties={{{string.Join(", ", properties.Select(static property => $"{property.Key}={property.Value}"))}}}>";

    private void RefuseWhenDisposed(string operation)
    {
        if (disposed)
            throw new ObjectDisposedException(null, $"Tried to call {operation} on disposed {nameof(AnalyticsEvent)}");
    }
}
