namespace Trelvane.Core.Events;

/// <summary>A listener of the event bus.</summary>
public delegate void EventHandler<in T>(T e) where T : class, IEvent;
