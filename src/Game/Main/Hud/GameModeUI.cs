namespace Nimbara.UI.Util;

/// <summary>The objects that a game mode shows and hides.</summary>
public sealed class GameModeUI(GameMode gameMode)
{
    public GameMode GameMode => gameMode;

    public List<SceneObject> EnabledObjects { get; init; } = [];

    public List<SceneObject> DisabledObjects { get; init; } = [];
}
