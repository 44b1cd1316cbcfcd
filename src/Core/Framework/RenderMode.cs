namespace Trelvane.Core;

/// <summary>How the player sees the world.</summary>
public enum RenderMode
{
    MAP = 0,
    AR = 1,
    DRONE = 2,
}
