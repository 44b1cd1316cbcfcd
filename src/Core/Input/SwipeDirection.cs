namespace Trelvane.Core;

public enum SwipeDirection
{
    UNDEFINED = 0,
    UP = 1,
    DOWN = 2,
    LEFT = 3,
    RIGHT = 4,
}
