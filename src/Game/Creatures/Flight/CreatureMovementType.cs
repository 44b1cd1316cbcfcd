namespace Nimbara.Creatures;

public enum CreatureMovementType
{
    PathFollowing = 0,
    AI = 1,
}
