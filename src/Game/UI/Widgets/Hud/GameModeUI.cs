namespace Nimbara.UI.Util;

/// <summary>What comes and what goes with a game mode.</summary>
public sealed class GameModeUI(GameMode gameMode)
{
    public GameMode GameMode => gameMode;

    public List<SceneObject> EnabledObjects { get; init; } = [];

    public List<SceneObject> DisabledObjects { get; init; } = [];
}
