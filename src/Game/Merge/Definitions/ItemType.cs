namespace Drennic.Merge;

public enum ItemType
{
    Regular = 0,
    Generator = 1,
    Resource = 2,
}
