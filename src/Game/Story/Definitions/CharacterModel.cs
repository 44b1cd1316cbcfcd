namespace Nimbara.Story;

/// <summary>Somebody who talks in the story.</summary>
public sealed class CharacterModel
{
    public string DisplayName { get; init; } = "";

    public CharacterType CharacterType { get; init; }

    public Pronoun Pronoun { get; init; }

    /// <summary>The background of their messages.</summary>
    public Color UIColor { get; init; }

    /// <summary>The colour of their name on that background.</summary>
    public Color NameColor { get; init; }

    /// <summary>Their name until the player has met them.</summary>
    public string Alias { get; init; } = "";

    /// <summary>Holds a portrait for each expression.</summary>
    public string GetSpriteSheet => $"KX_Character_{CharacterType.ToString().ToLowerInvariant()}";

    /// <summary>The portrait's name in the sheet.</summary>
    public string GetExpressionName(ExpressionType expression) =>
        $"{CharacterType.ToString().ToLowerInvariant()}_{expression.ToString().ToLowerInvariant()}";

    /// <summary>The asset key of the portrait.</summary>
    public string PortraitKey(ExpressionType expression) => $"{GetSpriteSheet}[{GetExpressionName(expression)}]";

    public string GetUIColorAsHex() => $"#{UIColor.ToHex()[..6]}";
}
