using Trelvane.Core.Events;

namespace Drennic.Events;

/// <summary>
/// A message by which features talk to each other. Its listeners are those of its very own class,
/// never those of a class that it derives from.
/// </summary>
public abstract class CatalogueEvent : IEvent
{
    protected CatalogueEvent() => DispatchAs = [GetType()];

    public Type[] DispatchAs { get; set; }
}
