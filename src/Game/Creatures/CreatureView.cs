namespace Nimbara.Creatures;

/// <summary>What a player sees of a creature.</summary>
public sealed class CreatureView : View;
