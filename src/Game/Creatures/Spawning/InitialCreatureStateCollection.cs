namespace Nimbara.Creatures;

/// <summary>How the species stand at the start of a game.</summary>
public sealed class InitialCreatureStateCollection : JsonConfigObject;
