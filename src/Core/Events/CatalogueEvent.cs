using System.Collections.Concurrent;

namespace Drennic.Events;

/// <summary>
/// An event between features. Only listeners of its exact class are called, not those of base classes.
/// </summary>
public abstract class CatalogueEvent : IEvent
{
    // Cached per class, because some events are raised many times per second.
    private static readonly ConcurrentDictionary<Type, Type[]> own = [];

    protected CatalogueEvent() => DispatchAs = own.GetOrAdd(GetType(), static type => [type]);

    public Type[] DispatchAs { get; set; }
}
