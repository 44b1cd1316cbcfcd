namespace Nimbara.Creatures;

public enum CreatureSize
{
    SMALL = 0,
    MEDIUM = 1,
    LARGE = 2,
    EXTRA_LARGE = 3,
}
