namespace Drennic.Merge;

public enum ChestUnlockingStatus
{
    ChestStatusLocked = 0,
    ChestStatusUnlocking = 1,
    ChestStatusUnlocked = 2,
}
