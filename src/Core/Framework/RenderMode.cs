namespace Trelvane.Core;

/// <summary>How the world is looked at.</summary>
public enum RenderMode
{
    MAP = 0,
    AR = 1,
    DRONE = 2,
}
