namespace Trelvane.Core.Events;

/// <summary>A message on the event bus.</summary>
public interface IEvent
{
    /// <summary>The types whose listeners get the event, in the order in which they are called.</summary>
    Type[] DispatchAs { get; }
}
