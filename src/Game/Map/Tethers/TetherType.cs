namespace Nimbara.Maps.POI;

public enum TetherType
{
    Unknown = 0,
    Tech = 1,
    Creature = 2,
    Harvest = 3,
    Rare = 4,
}
