namespace Nimbara;

/// <summary>What is seen in one game mode: its object is active only then.</summary>
public sealed class GameModeView(GameMode gameMode) : Component
{
    public GameMode GameMode { get; } = gameMode;
}
