using Drennic.Cloud;
using Nimbara.Initialization;
using Nimbara.Menu;

namespace Nimbara;

/// <summary>The game as a host starts it, in a window or for a test.</summary>
public static class NimbaraGame
{
    public static void Start(ICloud cloud)
    {
        EventManager.ClearAllEvents();
        Scenes.Define(
            new SceneDefinition(SceneNames.Bootstrap, () => BootstrapScene.Build(cloud)),
            new SceneDefinition(SceneNames.Loading, LoadingScene.Build),
            new SceneDefinition(SceneNames.Main, MainScene.Build),
            new SceneDefinition(SceneNames.Menu, MainMenuScene.Build));
        Scenes.LoadAlone(0);
    }
}
