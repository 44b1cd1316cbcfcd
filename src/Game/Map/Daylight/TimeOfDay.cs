namespace Nimbara.Rendering;

public enum TimeOfDay
{
    Dawn = 0,
    Day = 1,
    Dusk = 2,
    Night = 3,
}
