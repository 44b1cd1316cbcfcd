namespace Nimbara.Creatures;

/// <summary>One creature in the sky.</summary>
public sealed class CreatureController
{
    public CreatureType CreatureType { get; init; }
}
