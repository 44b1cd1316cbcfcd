namespace Nimbara.Rewards;

public enum UpgradeType
{
    NONE = 0,
    GAME = 1,
    DEVICE = 2,
    DROID = 3,
}
