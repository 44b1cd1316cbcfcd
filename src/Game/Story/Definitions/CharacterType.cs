namespace Nimbara.Story;

public enum CharacterType
{
    APRIL = 0,
    PENNY = 1,
    JANE = 2,
    ROHAN = 3,
    SAL = 4,
    ADAIR = 5,
    CALEB = 6,
    MAGNUS = 7,
    MANDY = 8,
    WOLF = 9,
    SUNNY = 10,
    PLAYER = 1000,
}
