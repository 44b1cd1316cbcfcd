namespace Nimbara;

/// <summary>What the player is looking at.</summary>
public enum GameMode
{
    MERGE = 0,
    MAP = 1,
    AR = 2,
    DRONE = 3,
}
