namespace Trelvane.Events;

/// <summary>The map has its first position.</summary>
public sealed class MapInitializedEvent : CatalogueEvent;
