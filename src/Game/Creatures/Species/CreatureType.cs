namespace Nimbara.Creatures;

/// <summary>The species. Saved by number, written in content by name.</summary>
public enum CreatureType
{
    UNKNOWN = 0,
    GOLDRUDDER = 1,
    PLUMTITAN = 2,
    ORCA = 3,
    AXOLOTL = 4,
    BIGBLUE = 5,
    JELLY = 6,
    ACORN = 7,
    BUTTERFLY = 8,
    CROCODOG = 9,
    BUBBLEBACK = 10,
    SAKANAGAMI = 11,
    BABALOONA = 12,
    DRAIGLAS = 13,
    DORPETO = 14,
}
