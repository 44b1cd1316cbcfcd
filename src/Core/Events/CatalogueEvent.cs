using System.Collections.Concurrent;

namespace Drennic.Events;

/// <summary>
/// A message by which features talk to each other. Its listeners are those of its very own class,
/// never those of a class that it derives from.
/// </summary>
public abstract class CatalogueEvent : IEvent
{
    // Shared by all events of a class, because some are raised many times a second.
    private static readonly ConcurrentDictionary<Type, Type[]> own = [];

    protected CatalogueEvent() => DispatchAs = own.GetOrAdd(GetType(), static type => [type]);

    public Type[] DispatchAs { get; set; }
}
