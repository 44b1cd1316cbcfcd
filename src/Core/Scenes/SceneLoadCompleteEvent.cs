namespace Trelvane.Core.SceneManagement;

/// <summary>A context that waits for it is complete: its loading scene can go.</summary>
public sealed class SceneLoadCompleteEvent : CatalogueEvent;
