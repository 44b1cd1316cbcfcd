namespace Nimbara.Events;

public sealed class ContentDownloadStartedEvent : BootstrapEvent;

/// <summary>No content download is needed.</summary>
public sealed class ContentDownloadNotRequiredEvent : BootstrapEvent;

/// <summary>The start screen is up.</summary>
public sealed class MainMenuLoadedEvent : BootstrapEvent;
