namespace Trelvane.Core.Analytics;

/// <summary>
/// An event with its properties: <c>TrackEvent("level_up").AddProperty("new_level", 7).Send()</c>.
/// Events are pooled, so do not keep a reference after sending one.
/// </summary>
public sealed class AnalyticsEvent : IDisposable
{
    // Needs no lock, because events are only sent on the main thread.
    private static readonly List<AnalyticsEvent> pool = [];

    private readonly OrderedDictionary<string, Variant> properties = [];
    private Action<AnalyticsEvent>? dispatch;
    private bool disposed;

    private AnalyticsEvent() { }

    public string Name { get; private set; } = "";

    /// <summary>The properties in the order in which they were added.</summary>
    public IReadOnlyDictionary<string, Variant> Properties => properties;

    /// <param name="dispatchFunc">Delivers the event.</param>
    public static AnalyticsEvent Create(Action<AnalyticsEvent>? dispatchFunc, string eventName)
    {
        var next = pool.Count > 0 ? pool[^1] : new AnalyticsEvent();
        if (pool.Count > 0)
            pool.RemoveAt(pool.Count - 1);
        (next.Name, next.dispatch, next.disposed) = (eventName, dispatchFunc, false);
        return next;
    }

    /// <exception cref="ArgumentException">The name is taken, or the type of the value is not supported.</exception>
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
