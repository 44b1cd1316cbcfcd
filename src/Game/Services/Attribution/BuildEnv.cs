namespace Nimbara;

/// <summary>For whom the game is built.</summary>
public enum BuildEnv
{
    Staging = 0,
    Production = 1,
}
