namespace Nimbara;

/// <summary>The game as a host starts it, in a window or for a test.</summary>
public static class NimbaraGame
{
    /// <param name="cloud">The back end.</param>
    /// <param name="lowestLogLevel">What is less important is not logged once the game loads.</param>
    public static void Start(ICloud cloud, LogLevel lowestLogLevel = LogLevel.Warning)
    {
        EventManager.ClearAllEvents();
        // "2.0.0-beta" plays like 2.0.0.
        if (BuildMetadata.Instance is { BuildVersion: { Length: > 0 } version })
            App.Version = version.Split('-', '+')[0];
        Scenes.Define(
            new SceneDefinition(SceneNames.Bootstrap, () => BootstrapScene.Build(cloud, lowestLogLevel)),
            new SceneDefinition(SceneNames.Loading, LoadingScene.Build),
            new SceneDefinition(SceneNames.Main, MainScene.Build),
            new SceneDefinition(SceneNames.CreatureUnlock, CreatureUnlockScene.Build),
            new SceneDefinition(SceneNames.CreatureViewer, CreatureViewerScene.Build),
            new SceneDefinition(SceneNames.Menu, MainMenuScene.Build),
            new SceneDefinition(SceneNames.SkyVideo, SkyVideoScene.Build));
        Scenes.LoadAlone(0);
    }
}
