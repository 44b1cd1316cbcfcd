namespace Nimbara.Rewards;

public enum RewardType
{
    NONE = 0,
    COMMON = 1,
    PREMIUM = 2,
    ENERGY = 3,
    XP = 4,
    MERGE_ITEM = 5,
    UPGRADE = 6,
    CREATURE = 7,
    CREATURE_TRAIT = 8,
    COMPANION_MISSION = 9,
    TETHER = 10,
    CREATURE_ENABLE = 11,
    ALTERNATE = 12,
    DECODE = 13,
    SPEEDUP = 14,
}
