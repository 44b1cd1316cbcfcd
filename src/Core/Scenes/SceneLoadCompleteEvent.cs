namespace Trelvane.Core.SceneManagement;

/// <summary>Closes the loading scene of a context that waits for this event.</summary>
public sealed class SceneLoadCompleteEvent : CatalogueEvent;
