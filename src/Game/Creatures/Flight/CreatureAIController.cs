namespace Nimbara.Creatures;

/// <summary>Moves a creature along its path.</summary>
public sealed class CreatureAIController;
