namespace Trelvane.Core.Events;

/// <summary>A message on the event bus.</summary>
public interface IEvent
{
    /// <summary>The types under which the event is heard, in the order in which their listeners are called.</summary>
    Type[] DispatchAs { get; }
}
