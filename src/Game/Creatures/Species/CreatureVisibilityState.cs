namespace Nimbara.Creatures;

/// <summary>What the player knows of a species; a higher one knows more.</summary>
public enum CreatureVisibilityState
{
    HIDDEN = 0,
    DISCOVERED = 1,
    UNLOCKED = 2,
}
