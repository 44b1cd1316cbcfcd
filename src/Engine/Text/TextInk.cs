namespace Nimbara.Engine;

/// <summary>What may change about a text without setting it anew.</summary>
internal readonly record struct TextInk(Color Color)
{
    /// <summary>Instead of what the text says, by character; may be shorter than the text.</summary>
    public IReadOnlyList<Color?> Characters { get; init; } = [];

    public Border Contour { get; init; }

    public int VisibleCharacters { get; init; } = int.MaxValue;

    public Color At(int character, TextFormat format)
    {
        var own = character < Characters.Count ? Characters[character] : null;
        return (own ?? format.Color) is { } color ? color.At(color.A * Color.A) : Color;
    }
}
