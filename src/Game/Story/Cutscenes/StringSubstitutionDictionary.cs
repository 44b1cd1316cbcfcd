namespace Nimbara.Story;

/// <summary>The values of the placeholders in messages. Apart from the player's name, only these can be set while the game runs.</summary>
public sealed class StringSubstitutionDictionary
{
    public const string Key = "story/dictionary";

    public Dictionary<string, string> Dictionary { get; init; } = [];
}
