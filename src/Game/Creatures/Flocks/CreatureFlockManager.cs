namespace Nimbara.Creatures;

public sealed class CreatureFlockManager : Component;
