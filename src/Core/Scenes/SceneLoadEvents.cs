namespace Trelvane.Core.SceneManagement;

/// <summary>What a context is loaded with, for the scenes that want to know.</summary>
public abstract class SceneContextDataEvent : CatalogueEvent;

public abstract class SceneLoadEvent : CatalogueEvent;

/// <summary>Closes the loading scene of a context that waits for this event.</summary>
public sealed class SceneLoadCompleteEvent : SceneLoadEvent;
