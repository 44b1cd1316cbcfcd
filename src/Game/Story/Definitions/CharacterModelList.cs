using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Story;

/// <summary>Everybody in the story.</summary>
public sealed class CharacterModelList
{
    public IReadOnlyList<CharacterModel> Characters { get; init; } = [];

    public bool TryFindCharacter(CharacterType type, [NotNullWhen(true)] out CharacterModel? character)
    {
        character = Characters.FirstOrDefault(candidate => candidate.CharacterType == type);
        return character is not null;
    }
}
