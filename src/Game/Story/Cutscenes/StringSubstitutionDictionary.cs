namespace Nimbara.Story;

/// <summary>What stands for the placeholders in what people say. Only these can be set while the game runs, and the player's name.</summary>
public sealed class StringSubstitutionDictionary
{
    public const string Key = "story/dictionary";

    public Dictionary<string, string> Dictionary { get; init; } = [];
}
