using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Creatures;

/// <summary>All species of the game.</summary>
public sealed class CreatureModelCollection
{
    public List<CreatureModel> List { get; init; } = [];

    /// <exception cref="DefinitionException">A file is missing, or something in it is wrong.</exception>
    public static CreatureModelCollection Load()
    {
        var traits = Definitions.Read<List<CreatureTrait>>("creatures/traits");
        return Definitions.Read<CreatureModelCollection>("creatures/species", DefinitionReference.To(traits, trait => trait.TraitID));
    }

    public bool TryGetCreature(CreatureType creatureType, [NotNullWhen(true)] out CreatureModel? creature) =>
        (creature = List.Find(model => model.CreatureID == creatureType)) is not null;
}
