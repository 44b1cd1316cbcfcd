namespace Drennic.Events;

/// <summary>The buttons of the navigation bar.</summary>
public enum ButtonType
{
    MAPMODE = 0,
    DRONEMODE = 1,
    MERGEMODE = 2,
    JOURNAL = 3,
    TETHER = 4,
}
