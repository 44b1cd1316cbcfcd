namespace Nimbara;

/// <summary>The states in which the game can be. None has a loading scene of its own: that of the start covers them.</summary>
public static class SceneContexts
{
    public static SceneContext Game { get; } = new("Game") { MainScene = SceneNames.Main };

    public static SceneContext CreatureViewer { get; } = new("Creature viewer") { MainScene = SceneNames.CreatureViewer };

    public static SceneContext DeveloperMenu { get; } = new("Developers' menu") { MainScene = SceneNames.Menu };
}
