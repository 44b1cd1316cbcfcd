namespace Trelvane.Core.Analytics;

/// <summary>Sends each event to its sinks, together with the global properties.</summary>
/// <typeparam name="T">The game's own service.</typeparam>
public abstract class AnalyticsService<T> : Singleton<T> where T : Component
{
    private readonly OrderedDictionary<IAnalyticsSink, Action<AnalyticsEvent>> sinkDispatchers = [];
    private readonly Action<AnalyticsEvent> dispatchToAll;

    protected AnalyticsService() => dispatchToAll = DispatchToAll;

    /// <summary>Added to every event. An event must not use the same names.</summary>
    public Dictionary<string, Variant> GlobalProperties { get; set; } = [];

    /// <summary>The same for values that are determined when an event is sent.</summary>
    public Dictionary<string, Func<Variant>> DynamicGlobalProperties { get; } = [];

    public void AddSink(IAnalyticsSink sink) => sinkDispatchers.Add(sink, ev => DispatchToSink(sink, ev));

    public void RemoveSink(IAnalyticsSink sink) => sinkDispatchers.Remove(sink);

    /// <summary>Creates an event for all sinks.</summary>
    public AnalyticsEvent TrackEvent(string eventName) => AnalyticsEvent.Create(dispatchToAll, eventName);

    /// <summary>Creates an event for one sink.</summary>
    public AnalyticsEvent TrackEvent(IAnalyticsSink sink, string eventName) => AnalyticsEvent.Create(sinkDispatchers[sink], eventName);

    private void DispatchToAll(AnalyticsEvent ev)
    {
        foreach (var sink in sinkDispatchers.Keys)
        {
            if (sink.IsIncludedInAll)
                DispatchToSink(sink, ev);
        }
    }

    private void DispatchToSink(IAnalyticsSink sink, AnalyticsEvent ev)
    {
        using var copy = AnalyticsEvent.Create(null, ev.Name);
        foreach (var (name, value) in GlobalProperties)
            copy.AddProperty(name, value);
        foreach (var (name, value) in sink.GlobalProperties ?? new Dictionary<string, Variant>())
            copy.AddProperty(name, value);
        foreach (var (name, look) in DynamicGlobalProperties)
            copy.AddProperty(name, look());
        foreach (var (name, value) in ev.Properties)
            copy.AddProperty(name, value);
        sink.Send(copy);
    }
}
