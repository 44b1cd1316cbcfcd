namespace Nimbara.Creatures;

/// <summary>What the panel of a creature says in one of its states.</summary>
public sealed record CreatureInfoStateText(string Title = "title", string Description = "description");
